import { group, stroke } from './shapes';

const thread = '#6B2F38';

/** Somebody's initials, sewn onto the pocket of a shirt whose picture is to show a `monogram`. */
export function initialsOn(words: readonly string[]): string {
  if (!words.includes('monogram')) return '';
  const letters = (colour: string, width: number) =>
    `<text text-anchor="middle" font-family="Georgia, 'Liberation Serif', serif" font-style="italic" font-size="40" fill="${colour}" stroke="${colour}" stroke-width="${width}">A K</text>`;
  return group(
    'translate(496 436)',
    group('translate(1.5 2.5)', `<g opacity=".2">${letters('#1C2130', 1)}</g>`),
    letters(thread, 0.6),
    stroke('M-26 12H26', thread, 1.6, { 'stroke-dasharray': '5 2' }),
  );
}
