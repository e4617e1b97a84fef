/*
 * Makes the home page's larger pieces: a celebrity's story, a film and two pictures for the finest
 * shirts, and three slides about the shop. Actions come in two shapes. A block that leads
 * somewhere as a whole has `plovistaAction` directly, while numbered buttons have theirs wrapped
 * by `to`, one `action_` for each `button_text_` of the same number. Pictures are drawn through
 * the desk, but the film and its still are files under the desk's `origin`.
 */
import { shop } from '@plovista/platform/shop';
import { palette } from '../../../pictures/palette';
import { block, halvornBlock, openCollection, openPage } from '../../build';
import type { Desk } from '../../page';

/** Where a button leads, as the editors' tool writes it down. */
const to = (plovistaAction: object) => ({ plovistaAction });

/** The way to the story of a celebrity. */
export const celebrity = ({ picture }: Desk) =>
  halvornBlock('banner-with-title', {
    thumbnail_image: { url: picture('rooftops', { tone: 'navy', width: 1080, height: 1920 }).url },
    title: 'One morning with Vesko',
    description: 'Five outfits in the lanes of an old quarter',
    plovistaAction: openPage('Vesko', 'Vesko'),
  });

/** The way to the story of the shop's finest shirts. */
export const finestShirts = ({ origin }: Desk) =>
  halvornBlock('video-with-buttons', {
    video: { url: `${origin}/shopify/files/tailoring.mp4` },
    thumbnail_image: { url: `${origin}/shopify/files/tailoring-900x1200.jpg` },
    description: 'Two threads in every yarn, and a seam that nobody sees',
    type: {
      type: 'option-1',
      attributes: {
        button_text_1: 'THE STORY',
        action_1: to(openPage('TheGentleManCut', 'The Gentleman’s Cut')),
        button_text_2: 'THE SHIRTS',
        action_2: to(openCollection(shop.catalogue.gentlemansCut, 'The Gentleman’s Cut')),
        button_text_3: 'Ask a stylist',
        action_3: to({ action: 'NO_ACTION' }),
      },
    },
  });

/** Two pictures of those shirts, and the first of them to buy. */
export const finestCollection = ({ picture }: Desk) => {
  // One size for both, upright at 3 to 4, so that the left and the right picture match in height.
  const size = { width: 900, height: 1200 };
  // The block leads to the same collection, under the same title, as the button "THE SHIRTS"
  // beside the film, so a change of collection has to be made in both places. For the cloth,
  // `size` is spread in next to the weave and the tone, which it leaves as they are.
  return halvornBlock('gentleman-cut-luxury-collection', {
    title: 'The Gentleman’s Cut',
    subTitle: 'Two-ply cotton in the finest counts',
    description: 'A shirt that feels like nothing at all, and looks like everything is in order.',
    image_left: { url: picture('wardrobe', size).url },
    image_right: { url: picture('cloth', { weave: 'twill', tone: 'sky', ...size }).url },
    backGroundColor: palette.paper,
    showViewAllButton: true,
    plovistaAction: openCollection(shop.catalogue.gentlemansCut, 'The Gentleman’s Cut'),
  });
};

/** What the shop is, in three pictures. */
export const aboutUs = ({ picture }: Desk) => {
  // Shared by the three slides, at 3 to 2, so that the slider does not change its shape from one
  // to the next.
  const size = { width: 1200, height: 800 };
  // The first slide has two buttons and the others one; a slide simply leaves out the second pair.
  // The chat button has no page to open and carries `NO_ACTION`, still wrapped by `to`, so that
  // its attribute has the same shape as the rest.
  return halvornBlock('image-slider-with-text', {}, [
    block('grid-item', {
      image: { url: picture('tools', size).url },
      des: 'We have cut shirts since 2007: first for friends, then for theirs.',
      button_text_1: 'Our story',
      action_1: to(openPage('AboutUs', 'About us')),
      button_text_2: 'Our fabrics',
      action_2: to(openPage('LuxuriousFabrics', 'Luxurious fabrics')),
    }),
    block('grid-item', {
      image: { url: picture('atelier', size).url },
      des: 'Each of our stores has a tailor in the house, and coffee.',
      button_text_1: 'Find a store',
      action_1: to(openPage('OurStore', 'Our stores')),
    }),
    block('grid-item', {
      image: { url: picture('tape-measure', { ground: 'mist', ...size }).url },
      des: 'Not sure about your size? Someone who knows answers from ten to seven.',
      button_text_1: 'Chat with us',
      action_1: to({ action: 'NO_ACTION' }),
    }),
  ]);
};
