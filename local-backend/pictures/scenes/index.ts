/*
 * Gathers the drawings that fill a whole picture under the words by which they are looked up. Most
 * come from their own modules; the logo is made here, and a plain swatch is given a size so that
 * it fits among them.
 */
import { wordmark } from '../lettering';
import { swatch } from '../objects';
import type { Scene } from '../picture';
import { atelier } from './atelier';
import { folded } from './folded';
import { memberCard, nonMemberCard } from './memberCards';
import { mill } from './mill';
import { courtyard, doorway, stairs } from './oldQuarter';
import { rooftops } from './rooftops';
import { shopfront } from './shopfront';
import { speechButton } from './speechButton';
import { swatches } from './swatches';
import { tools } from './tools';
import { wardrobe } from './wardrobe';

/** The shop's name, to lie on any ground. */
const logo: Scene = {
  width: 600,
  height: 200,
  // Letter spacing is also added after the last letter, which pulls the visible word left by half
  // of 16; hence 308 and not 300. No ground is painted.
  draw: ({ tone }) =>
    `<text x="308" y="128" text-anchor="middle" ${wordmark} font-size="84" letter-spacing="16" fill="${tone.cloth}">HALVORN</text>`,
};

/**
 * Checked against Scene while the exact keys stay known to the type system.
 */
export const scenes = {
  atelier,
  courtyard,
  doorway,
  folded,
  mill,
  rooftops,
  shopfront,
  stairs,
  swatches,
  tools,
  logo,
  wardrobe,
  'non-member-card': nonMemberCard,
  'member-card': memberCard,
  'speech-button': speechButton,
  cloth: { width: 800, height: 1000, draw: swatch },
} satisfies Record<string, Scene>;
