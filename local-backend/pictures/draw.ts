/*
 * Turns the name of a picture into an SVG. The name is read into a wish, drawingOf picks the first
 * kind of drawing that fits it, and draw wraps the content in a viewBox of its frame. Frames are
 * in the units of the drawing, while width and height are those of the finished picture, so the
 * two may differ in shape; "fills" and "keep" then settle what is cut off.
 */
import { firstFrame } from '../plovista/films';
import { cutFrom } from './cloth';
import { lightness } from './dyes';
import { initialsOn } from './initials';
import { icon, lettering } from './lettering';
import { readName, type Wish } from './names';
import { grounds } from './palette';
import { paymentSign } from './payments';
import type { Frame, Scene, Thing } from './picture';
import { scenes } from './scenes';
import { glow, rect } from './shapes';
import { tapeOver } from './tape';
import { things } from './things';

interface Drawing {
  frame: Frame;
  content: string;
  /** Whether it is cut to fill its picture; else there is room around it. */
  fills?: boolean;
  /**
   * Which edge survives when the sides don't match; without it the middle does.
   */
  keep?: 'top' | 'bottom';
}

/** On paper that lets it stand out, where no other is asked for. */
function still({ draw, frame: all, detail, parts = {} }: Thing, wish: Wish): Drawing {
  const { subject, words, weave, dye, ground, isDetail, width, height } = wish;
  const cloth = cutFrom(weave, dye);
  // A wide picture would show a whole garment too small.
  const part = words.map((word) => parts[word]).find(Boolean);
  // A part named in the words wins over the detail. At 400 by 300 the limit is 375, so the detail
  // is taken; at 400 by 320 the limit is 400 and the whole garment stays.
  const near = part ?? (isDetail || width > height * 1.25 ? detail : undefined);
  const frame = near ?? all;
  const [x, y, w, h] = frame;
  // The paper reaches two frame widths to either side and one height above and below, to cover the
  // room that is left when the frame is only fitted in. A frame of 0 0 800 1000 gives -1600 -1000
  // 4000 3000.
  const around = [x - w * 2, y - h, w * 5, h * 3] as const;
  // White has a lightness of about 0.96 and gets the darker paper; sand, at about 0.68, gets the
  // pale one.
  const paper = ground ? grounds[ground] : lightness(dye) > 0.8 ? '#DCD3C1' : '#F1EBDF';
  // Must run before cloth.defs is read, since the cloth learns which patterns it needs while its
  // pieces are drawn.
  const content = draw(cloth);
  return {
    frame,
    fills: Boolean(near),
    keep: near && !part ? 'top' : undefined,
    content:
      `<defs>${glow('light', [0, '#FFFFFF', 0.35], [1, '#A98F62', 0.12])}${cloth.defs}</defs>` +
      rect(...around, paper) +
      rect(...around, 'url(#light)') +
      content +
      tapeOver(subject, words) +
      initialsOn(words),
  };
}

function scene({ width, height, draw, keep }: Scene, { weave, dye }: Wish): Drawing {
  const cloth = cutFrom(weave, dye);
  const content = draw(cloth);
  return { frame: [0, 0, width, height], content: `<defs>${cloth.defs}</defs>${content}`, fills: true, keep };
}

/**
 * Looks at own keys only, so a subject such as "constructor" isn't taken for an entry.
 */
const isIn = <Table extends object>(table: Table, name: PropertyKey): name is keyof Table =>
  Object.hasOwn(table, name);

function drawingOf(wish: Wish): Drawing {
  const { subject, words, ground, width, height } = wish;
  // A film's frame goes before everything else, even if the subject is also a known thing.
  const frame = firstFrame(words.join('-'));
  if (frame) {
    const href = `data:image/jpeg;base64,${frame.toString('base64')}`;
    const content = `<image href="${href}" width="${width}" height="${height}" preserveAspectRatio="xMidYMid slice"/>`;
    return { frame: [0, 0, width, height], content };
  }
  if (isIn(things, subject)) return still(things[subject], wish);
  if (isIn(scenes, subject)) return scene(scenes[subject], wish);
  if (subject === 'icon') return { frame: [0, 0, 96, 96], content: icon(words) };
  const payment = paymentSign(words);
  if (payment) return { frame: [0, 0, 60, 40], content: payment };
  return { frame: [0, 0, width, height], content: lettering(words, width, height, ground) };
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
  // The 1 keeps pictures from being enlarged, and stands for a side that isn't given. A wish of
  // 800 by 1000 with a width of 400 gives 0.5, hence 400 by 500.
  const scale = Math.min(
    (size.width ?? wish.width) / wish.width,
    (size.height ?? wish.height) / wish.height,
    1,
  );
  // When cropping, a given side is taken as it is, even beyond the wish; a side left out is still
  // scaled.
  const width = size.crop && size.width ? size.width : Math.round(wish.width * scale);
  const height = size.crop && size.height ? size.height : Math.round(wish.height * scale);
  // The cropped size replaces that of the wish, so that the choice between garment and detail
  // follows the final shape.
  const {
    frame,
    content,
    fills,
    keep = 'middle',
  } = drawingOf({ ...wish, ...(size.crop && { width, height }) });
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${frame.join(' ')}" preserveAspectRatio="${anchors[keep]} ${fills ? 'slice' : 'meet'}">${content}</svg>`;
}
