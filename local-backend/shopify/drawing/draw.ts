/*
 * Turns a file's name into a finished SVG picture. `readName` works out the subject, the colour
 * and the size; the subject then leads to a garment, a scene, lettering, an icon or, failing all
 * these, a swatch of cloth. Each way yields a frame and its content, and the size asked for
 * decides how that frame is fitted or cut.
 */
import { glow, rect } from '../../plovista/pictures/shapes';
import { colours } from '../data/cloth';
import { cloth, lightness } from './cloth';
import { icon, lettering } from './lettering';
import { readName, type Wish } from './names';
import { swatch } from './objects';
import { type Frame, scenes, type Thing, things } from './things';

interface Drawing {
  frame: Frame;
  content: string;
  /** Whether it is cut to fill its picture; else there is room around it. */
  fills?: boolean;
  keep?: 'top' | 'bottom';
}

/** Paper that lets the garment stand out. */
const paper = (dye: string) => (lightness(dye) > 0.8 ? '#DCD3C1' : '#F1EBDF');

function still(
  { draw, frame: all, detail }: Thing,
  { weave, colour, isDetail, width, height }: Wish,
): Drawing {
  const dye = colours[colour][1];
  const fabric = cloth(weave ?? 'plain', dye);
  // A wide picture would show a whole garment too small.
  const near = isDetail || width > height * 1.25 ? detail : undefined;
  const frame = near ?? all;
  const [x, y, w, h] = frame;
  // Must run before `fabric.defs` is read below, since drawing a piece is what records the grain
  // that needs a pattern.
  const garment = draw(fabric);
  // Five frames wide and three high, with the frame in the middle, so that paper also fills the
  // room left over when the picture has another shape.
  const around = [x - w * 2, y - h, w * 5, h * 3] as const;
  return {
    frame,
    fills: Boolean(near),
    keep: near && 'top',
    content:
      `<defs>${glow('light', [0, '#FFFFFF', 0.35], [1, '#A98F62', 0.12])}${fabric.defs}</defs>` +
      rect(...around, paper(dye)) +
      rect(...around, 'url(#light)') +
      garment,
  };
}

function drawingOf(wish: Wish): Drawing {
  const { subject, words, weave, colour, width, height } = wish;
  const thing = things[subject];
  if (thing) return still(thing, wish);
  const scene = scenes[subject];
  if (scene)
    return {
      frame: [0, 0, scene.width, scene.height],
      content: scene.draw({}),
      fills: true,
      keep: scene.keep,
    };
  if (subject === 'lettering')
    return { frame: [0, 0, width, height], content: lettering(words, width, height) };
  if (subject === 'icon') return { frame: [0, 0, 96, 96], content: icon(words) };
  const fabric = cloth(weave ?? 'herringbone', colours[colour][1]);
  const content = swatch(fabric);
  return { frame: [0, 0, 800, 1000], content: `<defs>${fabric.defs}</defs>${content}`, fills: true };
}

export interface Size {
  width?: number;
  height?: number;
  /** Whether the picture is cut to the size, where it would else only fit into it. */
  crop?: boolean;
}

const anchors = { top: 'xMidYMin', middle: 'xMidYMid', bottom: 'xMidYMax' };

/** Draws what a file's name says, no larger than `size`. */
export function draw(name: string, size: Size = {}): string {
  const wish = readName(name);
  // The last 1 prevents enlarging. A 1200x1500 picture asked for at width 600 gets min(0.5, 1, 1)
  // = 0.5, hence 600x750.
  const scale = Math.min(
    (size.width ?? wish.width) / wish.width,
    (size.height ?? wish.height) / wish.height,
    1,
  );
  const width = size.crop && size.width ? size.width : Math.round(wish.width * scale);
  const height = size.crop && size.height ? size.height : Math.round(wish.height * scale);
  // A crop passes its own size on, so a garment cut to 1000x600 counts as wide (1000 is more than
  // 600 × 1.25 = 750) and shows its detail, if it has one.
  const {
    frame,
    content,
    fills,
    keep = 'middle',
  } = drawingOf({ ...wish, ...(size.crop && { width, height }) });
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${frame.join(' ')}" preserveAspectRatio="${anchors[keep]} ${fills ? 'slice' : 'meet'}">${content}</svg>`;
}
