import type { CardAttributes } from './cardAttributes';

type Type = CardAttributes['type'];

/** How many lines a title may take; those of a "type-2" card run on where the page says so. */
export function titleLines({ type, restrictLines = true }: Pick<CardAttributes, 'type' | 'restrictLines'>) {
  if (type !== 'type-2') return 2;
  return restrictLines ? 1 : undefined;
}

export const excerptLines = (type: Type): number => (type === 'type-1' ? 3 : 2);

/** Green for a good rating of five stars, yellow for a middling one. */
export function ratingColor(rating: string | number): string {
  const stars = Number.parseFloat(String(rating));
  if (stars >= 3.5) return '#2FA478';
  return stars >= 2.5 ? '#FFC829' : '#1B1B1B';
}
