/*
 * Makes SVG pictures of garments. `garment` cuts a cloth from a weave and a tone, hands it to a
 * drawing function and lays the result on coloured paper.
 */
import { type Cloth, cutFrom } from './cloth';
import { jacket } from './jacket';
import { type GroundName, grounds, palette, type ToneName } from './palette';
import type { Picture } from './picture';
import { polo } from './polo';
import { glow, rect } from './shapes';
import { shirt } from './shirt';
import { trousers } from './trousers';
import type { WeaveName } from './weaves';

/**
 * All three are required, so that `draw` has a value for whatever the wishes leave out.
 */
interface Usual {
  weave: WeaveName;
  tone: ToneName;
  ground: GroundName;
}

/** A garment that lies on coloured paper. `frame` is what the drawing takes up, with some room around it. */
const garment = (frame: string, draw: (cloth: Cloth) => string, usual: Usual): Picture => ({
  width: 800,
  height: 1000,
  draw(wishes) {
    // A wish that is present but undefined would override the usual value, which is why
    // `readWishes` drops such keys.
    const { weave, tone, ground } = { ...usual, ...wishes };
    const cloth = cutFrom(weave, tone);
    // Later parts cover earlier ones: paper, light, garment. The frame is scaled to fit, so 780 by
    // 940 grows by 800/780, about 1.03.
    return (
      `<defs>${glow('light', [0, '#FFFFFF', 0.35], [1, palette.ink, 0.07])}</defs>` +
      rect(0, 0, 800, 1000, grounds[ground]) +
      rect(0, 0, 800, 1000, 'url(#light)') +
      `<svg width="800" height="1000" viewBox="${frame}">${draw(cloth)}</svg><defs>${cloth.defs}</defs>`
    );
  },
});

/** A jacket and the tie that goes with it. */
function suit(cloth: Cloth): string {
  // `garment` adds the definitions of the jacket's cloth alone, so the tie's have to come along
  // here.
  const tie = cutFrom('twill', 'clay', { name: 'tie' });
  return `${jacket(cloth, tie)}<defs>${tie.defs}</defs>`;
}

export const garments = {
  shirt: garment('10 60 780 940', shirt, { weave: 'oxford', tone: 'sky', ground: 'ivory' }),
  polo: garment('20 50 760 950', polo, { weave: 'pique', tone: 'sage', ground: 'ivory' }),
  trousers: garment('0 30 800 940', trousers, { weave: 'twill', tone: 'sand', ground: 'mist' }),
  jacket: garment('20 50 760 950', suit, { weave: 'herringbone', tone: 'ink', ground: 'sand' }),
};
