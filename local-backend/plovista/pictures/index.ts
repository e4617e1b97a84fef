/*
 * Gathers the drawings into one table and derives the type of their names from its keys.
 */
import { atelier } from './atelier';
import { cutFrom } from './cloth';
import { folded } from './folded';
import { garments } from './garments';
import { logo } from './logo';
import type { Picture } from './picture';
import { rooftops } from './rooftops';
import { shopfront } from './shopfront';
import { swatches } from './swatches';
import { tools } from './tools';

const cloth: Picture = {
  width: 600,
  height: 600,
  // The piece runs from -9 to 609, so its edges fall outside the 600 by 600 picture.
  draw({ weave = 'herringbone', tone = 'ink' }) {
    const length = cutFrom(weave, tone);
    return `${length.piece('M-9 -9H609V609H-9Z')}<defs>${length.defs}</defs>`;
  },
};

/** Everything that can be drawn, by the name it is asked for with. */
export const pictures = {
  ...garments,
  cloth,
  logo,
  folded,
  swatches,
  tools,
  atelier,
  shopfront,
  rooftops,
} satisfies Record<string, Picture>;

/**
 * `satisfies` keeps the exact keys above, so a new entry there becomes a valid name here.
 */
export type PictureName = keyof typeof pictures;
