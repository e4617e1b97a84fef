import type { Cloth } from './cloth';

/** The part of a drawing that a picture shows, as SVG writes it: left, top, width, height. */
export type Frame = readonly [number, number, number, number];

/** Something that lies on paper and can be made of any cloth. */
export interface Thing {
  draw: (cloth: Cloth) => string;
  frame: Frame;
  /** What one looks at more closely. */
  detail?: Frame;
  /** Other such parts, by the words that ask for them. */
  parts?: Readonly<Record<string, Frame>>;
}

/** Something that fills its picture. Most are the same in any cloth. */
export interface Scene {
  width: number;
  height: number;
  draw: (cloth: Cloth) => string;
  /** The part that stays when the picture is cut to another shape; the middle when absent. */
  keep?: 'top' | 'bottom';
}
