// The little language in which the gateway says how a stream's path is formed. It is parsed here, never run as code.

const parameterNames = [
  'index',
  'videoQuality',
  'ui',
  'status',
  'channel',
  'co',
  'gameID',
  'groupID',
  'seatNo',
] as const;
export type PathParameters = Partial<Record<(typeof parameterNames)[number], number | string>>;

type Value = number | string | boolean | undefined;
export type Expression = (parameters: PathParameters) => Value;

/** Below, at or above zero as `a` is to `b`; NaN, which fails every comparison but `!=`, when either was not passed. */
function Compare(a: Value, b: Value): number {
  if (typeof a === 'string' && typeof b === 'string') return a < b ? -1 : Number(a > b);
  return Number(a) - Number(b);
}

/** From the loosest binding to the tightest. */
const operators: Record<string, (a: Value, b: Value) => Value>[] = [
  { '||': (a, b) => Boolean(a || b) },
  { '&&': (a, b) => Boolean(a && b) },
  { '==': (a, b) => Compare(a, b) === 0, '!=': (a, b) => Compare(a, b) !== 0 },
  {
    '<': (a, b) => Compare(a, b) < 0,
    '>': (a, b) => Compare(a, b) > 0,
    '<=': (a, b) => Compare(a, b) <= 0,
    '>=': (a, b) => Compare(a, b) >= 0,
  },
  {
    '+': (a, b) => (typeof a === 'number' && typeof b === 'number' ? a + b : `${a ?? ''}${b ?? ''}`),
    '-': (a, b) => Number(a) - Number(b),
  },
  { '*': (a, b) => Number(a) * Number(b) },
];

/** Throws when the text is not an expression. */
export function ParseExpression(source: string): Expression {
  const tokens: string[] = source.match(/'[^']*'|\w+|\|\||&&|[=!<>]=|\S/g) ?? [];
  const Fail = (): never => {
    throw new SyntaxError(`Not a path template: ${source}`);
  };
  const Take = (token: string) => tokens[0] === token && tokens.shift() !== undefined;

  function Operand(): Expression {
    if (Take('-')) {
      const operand = Operand();
      return (parameters) => -Number(operand(parameters));
    }
    if (Take('(')) {
      const inner = Conditional();
      return Take(')') ? inner : Fail();
    }
    const token = tokens.shift() ?? '';
    if (/^\d+$/.test(token)) return () => Number(token);
    if (/^'[^']*'$/.test(token)) return () => token.slice(1, -1);
    const name = parameterNames.find((each) => each === token) ?? Fail();
    return (parameters) => parameters[name];
  }

  function Binary(level: number): Expression {
    const table = operators[level];
    if (!table) return Operand();
    let expression = Binary(level + 1);
    for (;;) {
      const Apply = Object.entries(table).find(([sign]) => Take(sign))?.[1];
      if (!Apply) return expression;
      const [left, right] = [expression, Binary(level + 1)];
      expression = (parameters) => Apply(left(parameters), right(parameters));
    }
  }

  function Conditional(): Expression {
    const condition = Binary(0);
    if (!Take('?')) return condition;
    const whenTrue = Conditional();
    const whenFalse = Take(':') ? Conditional() : Fail();
    return (parameters) => (condition(parameters) ? whenTrue : whenFalse)(parameters);
  }

  const expression = Conditional();
  return tokens.length === 0 ? expression : Fail();
}
