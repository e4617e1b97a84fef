import { circle, group, stroke } from './shapes';

/** From one end to the other, and how far it hangs through between them. */
type Line = readonly [x: number, y: number, endX: number, endY: number, slack?: number];

const onTops: Readonly<Record<string, Line>> = {
  neck: [344, 180, 456, 180, 80],
  shoulder: [216, 262, 584, 262],
  chest: [238, 432, 562, 432],
  waist: [240, 570, 560, 570],
  length: [322, 204, 322, 872],
};
const onBottoms: Readonly<Record<string, Line>> = { waist: [290, 122, 510, 122], hip: [262, 318, 538, 318] };

const bottoms = new Set(['trousers', 'chinos', 'jeans', 'shorts']);

const end = (x: number, y: number) => circle(x, y, 9, '#1C2130', { stroke: '#FBF8F2', 'stroke-width': 3 });

/** A tape measure over a garment, when the picture's name says where that is `measured`. */
export function tapeOver(garment: string, words: readonly string[]): string {
  const places = bottoms.has(garment) ? onBottoms : onTops;
  const line = words.includes('measured') && places[words.find((word) => places[word]) ?? ''];
  if (!line) return '';
  const [x, y, endX, endY, slack = 0] = line;
  const tape = `M${x} ${y}Q${(x + endX) / 2} ${(y + endY) / 2 + slack} ${endX} ${endY}`;
  return group(
    // Shorts lie lower on their paper than trousers.
    garment === 'shorts' ? 'translate(0 110)' : 'translate(0 0)',
    stroke(tape, '#1C2130', 26, { opacity: 0.18, transform: 'translate(0 5)' }),
    stroke(tape, '#E8B84A', 22),
    stroke(tape, '#1C2130', 22, { 'stroke-dasharray': '1.4 9.6', opacity: 0.55 }),
    stroke(tape, '#E8B84A', 9),
    end(x, y),
    end(endX, endY),
  );
}
