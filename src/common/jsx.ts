// The JSX factory. It makes plain DOM nodes, and strings always become text.

export type Child = Node | string | number | boolean | null | undefined | readonly Child[];
/** A class name, or a list of them in which false entries are skipped. */
export type ClassValue = string | false | null | undefined | readonly ClassValue[];

/**
 * Only the first letter is raised: keydown becomes onKeydown.
 */
type Listeners = {
  [Name in keyof HTMLElementEventMap as `on${Capitalize<Name>}`]?: (event: HTMLElementEventMap[Name]) => void;
};

interface Props extends Listeners {
  class?: ClassValue;
  /** CSS properties by their CSS names, custom ones included. */
  style?: Record<string, string | number | undefined>;
  children?: Child;
  /** Anything else is an attribute: true sets it empty, false leaves it out. */
  [attribute: string]: unknown;
}

export namespace JSX {
  export type Element = HTMLElement;
  export type IntrinsicElements = Record<string, Props>;
  export interface ElementChildrenAttribute {
    children: unknown;
  }
}

/**
 * Tags that need the SVG namespace; made as HTML elements they would not draw. Another SVG tag
 * works only once it is listed here.
 */
const svgTags = new Set(
  `svg g defs use symbol path circle ellipse rect line polyline polygon text tspan
   linearGradient radialGradient stop clipPath mask pattern`.split(/\s+/),
);

/**
 * Flattens nested lists: ['a', false, ['b', null]] gives 'a b'.
 */
const ClassText = (value: ClassValue): string =>
  Array.isArray(value) ? value.map(ClassText).filter(Boolean).join(' ') : (value as string) || '';

/**
 * Walks nested lists in order. Booleans, null and undefined add nothing, so a condition can stand
 * before a child, but 0 is shown. A node that already has a parent is moved, not copied.
 */
function Append(parent: ParentNode, child: Child): void {
  if (Array.isArray(child)) for (const each of child) Append(parent, each);
  else if (child instanceof Node) parent.append(child);
  else if (typeof child === 'string' || typeof child === 'number') parent.append(String(child));
}

/** Replaces what an element holds. */
export function Fill(parent: ParentNode, ...children: Child[]): void {
  parent.replaceChildren();
  Append(parent, children);
}

/**
 * The cast hides a DocumentFragment: inserting it moves its children out, so a second insertion
 * would add nothing.
 */
export function Fragment({ children }: { children?: Child }): JSX.Element {
  const fragment = document.createDocumentFragment();
  Append(fragment, children);
  return fragment as unknown as JSX.Element;
}

export function jsx(tag: string | ((props: Props) => JSX.Element), props: Props): JSX.Element {
  if (typeof tag === 'function') return tag(props);
  const element = (
    svgTags.has(tag) ? document.createElementNS('http://www.w3.org/2000/svg', tag) : document.createElement(tag)
  ) as HTMLElement;
  for (const name in props) {
    const value = props[name];
    // An empty string and 0 pass this test and are set as attributes.
    if (name === 'children' || value === undefined || value === null || value === false) continue;
    if (name === 'class') element.setAttribute(name, ClassText(props.class));
    else if (name === 'style') {
      for (const [property, setting] of Object.entries(props.style ?? {})) {
        // A number gets no unit, so a length needs a string such as '10px'.
        if (setting !== undefined) element.style.setProperty(property, String(setting));
      }
    } else if (/^on[A-Z]/.test(name)) element.addEventListener(name.slice(2).toLowerCase(), value as EventListener);
    else element.setAttribute(name, value === true ? '' : String(value));
  }
  Append(element, props.children);
  return element;
}

/**
 * The automatic JSX transform calls jsxs for several children and jsxDEV in development; further
 * arguments, such as a key, are ignored.
 */
export { jsx as jsxs, jsx as jsxDEV };
