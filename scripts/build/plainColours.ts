const MIX = 'color-mix(';

/** A function's arguments, from the text just behind its opening bracket, and the text behind its closing one. */
function TakeArguments(text: string): [values: string[], rest: string] {
  const values: string[] = [];
  let depth = 0;
  let start = 0;
  for (const { 0: mark, index } of text.matchAll(/[(),]/g)) {
    if (mark === '(') depth++;
    else if (depth > 0) {
      if (mark === ')') depth--;
    } else {
      values.push(text.slice(start, index).trim());
      start = index + 1;
      if (mark === ')') break;
    }
  }
  return [values, text.slice(start)];
}

/** Puts in place of each mix the colour that it has most of. */
function Unmix(css: string): string {
  const at = css.lastIndexOf(MIX);
  if (at < 0) return css;
  const [[, ...colours], rest] = TakeArguments(css.slice(at + MIX.length));
  const [first, second] = colours.map((colour) => /^(.*?)\s*(?:(?<=[\s)])([\d.]+)%)?$/s.exec(colour));
  const share = first?.[2] ? Number(first[2]) : 100 - Number(second?.[2] ?? 50);
  return Unmix(`${css.slice(0, at)}${(share >= 50 ? first : second)?.[1]} ${rest}`);
}

/**
 * Follows every rule that mixes colours with a plain copy, for the browsers that cannot. A second declaration would
 * not do: one that holds a variable is accepted first and found wanting later. The sheet must be free of nesting.
 */
export const WithPlainColours = (css: string): string =>
  css.replace(/(?<=^|[{};])([^{};]+)\{[^{}]*\}/g, (rule, selector: string) =>
    rule.includes(MIX) && !/^\s*(from\b|to\b|[\d.]+%)/.test(selector)
      ? `${rule}@supports not (color:color-mix(in srgb,red,red)){${Unmix(rule)}}`
      : rule,
  );
