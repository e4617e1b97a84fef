import { currencyHelper } from '../../data/format/money';

const bound = /^(\*|\d{1,12}(\.\d+)?)$/;

/** What a filter service calls "*-1999", "1000-1999" and "5000-*", as the shopper reads it. Other texts stay. */
export function priceSpan(
  label: string,
  write: (price: string) => string = (price) => currencyHelper(price),
): string {
  const bounds = label.split('-').map((text) => text.trim());
  const [from = '', to = ''] = bounds;
  if (bounds.length !== 2 || !bounds.every((text) => bound.test(text)) || from + to === '**') return label;
  if (from === '*') return `Under ${write(to)}`;
  return to === '*' ? `Above ${write(from)}` : `${write(from)} - ${write(to)}`;
}
