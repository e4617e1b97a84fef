import { palette } from './palette';
import { circle, path, rect, stroke } from './shapes';

const line = (d: string) =>
  stroke(d, palette.ink, 2.4, { 'stroke-linejoin': 'round', 'stroke-linecap': 'round' });

/** Ways to pay, each as a drawing on a card of 60 by 40. */
const signs: Readonly<Record<string, string>> = {
  card: rect(16, 11, 28, 18, palette.ink, { rx: 3 }) + rect(16, 15, 28, 4, palette.paper),
  debit:
    line('M16 14Q16 11 19 11H41Q44 11 44 14V26Q44 29 41 29H19Q16 29 16 26Z') +
    rect(20, 16, 7, 6, palette.brass, { rx: 1.5 }),
  bank: line('M18 17L30 9L42 17ZM21 21V27M27 21V27M33 21V27M39 21V27M17 31H43'),
  wallet: line('M41 15V11H20Q16 11 16 15V28Q16 31 19 31H44V15H19') + circle(38, 23, 2.2, palette.brass),
  cash:
    line('M15 12H45V28H15Z') +
    path('M26 15.500H34M26 18.500H34M26 15.500Q33 15.500 33 18.500T27 21.500L32 25.500', 'none', {
      stroke: palette.brass,
      'stroke-width': 1.8,
    }),
};

/** The sign of the way to pay that a name speaks of. */
export function paymentSign(words: readonly string[]): string | undefined {
  const sign = words.includes('payment') && words.map((word) => signs[word]).find(Boolean);
  return sign
    ? rect(1, 1, 58, 38, '#FFFFFF', { rx: 6, stroke: '#D9D4C8', 'stroke-width': 1.5 }) + sign
    : undefined;
}
