/*
 * Draws a white shirt on a hanger against dark boards, in a pool of light. The list goes from back
 * to front: boards, light, rail, hook, hanger, and last the shirt, which lies over the hanger.
 */
import { cutFrom } from '../cloth';
import { shirt } from '../garments/shirt';
import { palette } from '../palette';
import type { Scene } from '../picture';
import { fade, glow, group, path, rect, repeat, stroke } from '../shapes';

/** A shirt in a dark wardrobe, under a lamp. There is room for words above it. */
export const wardrobe: Scene = {
  width: 1080,
  height: 1800,
  keep: 'bottom',
  draw(): string {
    const cotton = cutFrom('herringbone', 'white', { name: 'cotton' });
    // Everything hangs on the middle line at 540. The light is centred there by -200 + 1480 / 2,
    // and the shirt's own middle at 400 lands there by 48 + 400 * 1.23.
    return [
      '<defs>',
      fade('wood', [0, '#10131D'], [0.45, palette.ink], [1, palette.night]),
      fade('rail', [0, '#E0C58F'], [0.5, palette.brass], [1, '#6E5431']),
      glow('lamp', [0, '#F6E3BE', 0.34], [0.55, '#F6E3BE', 0.1], [1, '#F6E3BE', 0]),
      '</defs>',
      rect(0, 0, 1080, 1800, 'url(#wood)'),
      repeat(6, (index) => rect(index * 216 - 3, 0, 6, 1800, '#0B0E16', { opacity: 0.55 })),
      rect(-200, 420, 1480, 1480, 'url(#lamp)'),
      rect(0, 604, 1080, 20, 'url(#rail)'),
      rect(0, 624, 1080, 10, '#0B0E16', { opacity: 0.5 }),
      stroke('M540 742V676C574 668 574 594 540 594C518 594 510 610 512 626', '#D9DDE5', 9, {
        'stroke-linecap': 'round',
      }),
      path('M540 728C600 742 668 776 706 812H374C412 776 480 742 540 728Z', '#7A5B41'),
      group('translate(48 574) scale(1.23)', shirt(cotton)),
      `<defs>${cotton.defs}</defs>`,
    ].join('');
  },
};
