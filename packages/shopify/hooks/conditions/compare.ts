type Operand = number | string;

type Comparison = (left: Operand, right: Operand) => boolean;

const isEqual: Comparison = (left, right) => left === right;
const differs: Comparison = (left, right) => left !== right;

/** What rules of a page can say between two values. The signs stand for the same as in JavaScript. */
const comparisons: Record<string, Comparison> = {
  '=': isEqual,
  '==': isEqual,
  '===': isEqual,
  '!=': differs,
  '!==': differs,
  '<': (left, right) => left < right,
  '<=': (left, right) => left <= right,
  '>': (left, right) => left > right,
  '>=': (left, right) => left >= right,
};

/** A text that begins with a number counts as that number. */
function toOperand(value: unknown): Operand {
  const text = String(value);
  const number = Number.parseFloat(text);
  return Number.isNaN(number) ? text : number;
}

/** Whether the relation holds that the operator names; one that nobody knows holds never. */
export function compare(left: unknown, operator: unknown, right: unknown): boolean {
  const name = String(operator).trim();
  const comparison = Object.hasOwn(comparisons, name) ? comparisons[name] : undefined;
  return comparison?.(toOperand(left), toOperand(right)) ?? false;
}
