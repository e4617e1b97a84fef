import { type GroundName, palette } from './palette';
import { circle, path, stroke } from './shapes';

/** How the shop writes its own name. */
export const wordmark = `font-family="Didot, 'Bodoni 72', Georgia, 'Liberation Serif', serif"`;

/** What a name says besides the text. */
const marks = new Set(['title', 'logo', 'mill', 'press', 'left']);

const spelled: Readonly<Record<string, string>> = { gentlemans: 'Gentleman’s' };

const capital = (word: string) => spelled[word] ?? word.charAt(0).toUpperCase() + word.slice(1);

/** Every way to break words into lines, as long as they stay in order. */
const broken = (words: readonly string[]): string[][] =>
  words.length < 2
    ? [[words.join(' ')]]
    : words.flatMap((_, at) => {
        const first = words.slice(0, at + 1).join(' ');
        const rest = words.slice(at + 1);
        return rest.length ? broken(rest).map((lines) => [first, ...lines]) : [[first]];
      });

/**
 * A headline or a wordmark, as large as its picture allows, in a colour for the ground that it is to lie on. It
 * stands in the middle, or at the left edge if its name says `left`.
 */
export function lettering(
  words: readonly string[],
  width: number,
  height: number,
  ground?: GroundName,
): string {
  const text = words.filter((word) => !marks.has(word)).map(capital);
  const sizeOf = (lines: readonly string[]) =>
    Math.min(
      (height * 0.8) / lines.length,
      (width * 0.94) / (Math.max(...lines.map(({ length }) => length)) * 0.56),
    );
  const lines = broken(text).reduce((best, candidate) =>
    sizeOf(candidate) > sizeOf(best) ? candidate : best,
  );
  const size = sizeOf(lines);
  const [x, anchor] = words.includes('left') ? [0, 'start'] : [width / 2, 'middle'];
  const first = (height - size * lines.length) / 2 + size * 0.78;
  return (
    `<g font-family="Georgia, 'Liberation Serif', serif" font-size="${size.toFixed(1)}" text-anchor="${anchor}" fill="${ground === 'ink' ? palette.paper : palette.ink}">` +
    `${lines.map((line, index) => `<text x="${x}" y="${(first + index * size).toFixed(1)}">${line}</text>`).join('')}</g>`
  );
}

const icons: Readonly<Record<string, string>> = {
  calendar: 'M20 26H76V78H20ZM20 42H76M34 18V32M62 18V32M34 54H42M54 54H62M34 66H42',
  fabric: 'M18 34C34 22 46 46 78 30V70C46 86 34 62 18 74ZM18 50C34 38 46 62 78 46',
  tape: 'M48 20A28 28 0 1 0 48 76H80V62M48 36A12 12 0 1 0 48 60A12 12 0 1 0 48 36M58 76V68M68 76V68',
  parcel: 'M18 34L48 20L78 34V66L48 80L18 66ZM18 34L48 48L78 34M48 48V80M33 27L63 41',
};

/** Those of tabs and menus, which are small. A tab has a filled twin for when it is open. */
const small: Readonly<Record<string, string>> = {
  home: 'M14 42L48 14L82 42V82H58V56H38V82H14Z',
  menu: 'M14 26H82M14 48H82M14 70H58',
  hanger: 'M48 42L92 70Q94 76 88 76H8Q2 76 4 70ZM48 42V34Q58 32 58 24A10 10 0 0 0 38 24',
  store:
    'M48 88C28 64 18 52 18 38A30 30 0 0 1 78 38C78 52 68 64 48 88ZM48 48A10 10 0 1 0 48 28A10 10 0 1 0 48 48Z',
  bag: 'M18 32H78L86 88H10ZM34 32V24A14 14 0 0 1 62 24V32',
  orders: 'M14 30L48 12L82 30V68L48 86L14 68ZM14 30L48 48L82 30M48 48V86',
  appointments: 'M14 22H82V82H14ZM14 42H82M32 10V28M64 10V28',
  member: 'M10 22H86V74H10ZM10 38H86M22 58H44',
  exchange: 'M14 34H78L62 18M82 62H18L34 78',
  contact: 'M12 18H84V68H46L28 84V68H12ZM30 36H66M30 50H54',
  terms: 'M22 10H60L76 26V86H22ZM58 10V28H76M36 46H62M36 62H62',
  rate: 'M48 10L59 36L87 38L65 56L72 84L48 68L24 84L31 56L9 38L37 36Z',
  about: 'M48 10A38 38 0 1 0 48 86A38 38 0 1 0 48 10ZM48 44V68M48 27V30',
  delete: 'M14 24H82M36 24V12H60V24M24 24L30 86H66L72 24M41 40V70M55 40V70',
};

const smallIcon = (drawing: string, isOpen: boolean) =>
  path(drawing, isOpen ? palette.ink : 'none', {
    'fill-rule': 'evenodd',
    stroke: palette.ink,
    'stroke-width': isOpen ? 8 : 6,
    'stroke-linejoin': 'round',
    'stroke-linecap': 'round',
  });

/** A line drawing in a square of 96. */
export const icon = (words: readonly string[]) => {
  const smallOne = words.map((word) => small[word]).find(Boolean);
  if (smallOne) return smallIcon(smallOne, words.includes('open'));
  const drawing = words.map((word) => icons[word]).find(Boolean);
  return drawing
    ? stroke(drawing, palette.ink, 3, { 'stroke-linejoin': 'round', 'stroke-linecap': 'round' })
    : circle(48, 48, 48, palette.ink) +
        `<text x="48" y="66" font-family="Georgia, serif" font-size="54" text-anchor="middle" fill="${palette.paper}">H</text>`;
};
