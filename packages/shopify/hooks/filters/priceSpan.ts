import { currencyHelper } from '../../data/format/money';

const span = /^\s*(\*|[\d.]+)\s*-\s*(\*|[\d.]+)\s*$/;

/** What a filter service calls "*-1999", "1000-1999" and "5000-*", as the shopper reads it. Other texts stay. */
export function priceSpan(
  label: string,
  write: (price: string) => string = (price) => currencyHelper(price),
) {
  const [, from, to] = span.exec(label) ?? [];
  if (!from || !to) return label;
  if (from === '*') return `Under ${write(to)}`;
  return to === '*' ? `Above ${write(from)}` : `${write(from)} - ${write(to)}`;
}
