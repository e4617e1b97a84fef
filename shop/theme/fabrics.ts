/*
 * Supplies the content about fabrics: topics that open detail pages, clips on plies, sections of
 * cards on compositions and weaves, and a list of mills. Helpers build the entries, joining a
 * picture of a fixed size with its texts and an action. Topics open a page by its id, while cards
 * and mills open a collection whose id comes from shop.json. The lists are made once, when the
 * module loads.
 */
import shop from '../../shop.json';
import { openCollection, openPage } from '../actions';
import { image, video } from '../media';

const { catalogue } = shop;

/**
 * The title is used twice, as the text shown and as the second argument of openPage. All four
 * parameters are strings, so the compiler won't notice two that are swapped.
 */
const topic = (title: string, pageId: string, picture: string, description: string) => ({
  image: image(picture, 1080, 1060),
  title,
  description,
  action: openPage(pageId, title),
});

export const topics = [
  topic(
    'Composition',
    'CompositionDetails',
    'folded-natural-fibres',
    'Cotton, linen, wool or silk: the fibre decides how a shirt feels on a long day.',
  ),
  topic(
    'Our Mills',
    'OurMillsDetails',
    'mill-looms-hopsack-sand',
    'We buy from a few mills that have woven one thing well for generations.',
  ),
  topic(
    'Weaves',
    'WeavesDetails',
    'herringbone-weave-slate',
    'Poplin is crisp, twill drapes and oxford forgives. The weave makes the difference.',
  ),
];

export const plies = [
  {
    title: 'Single ply',
    description: 'One thread, light and airy. A good choice for the warm months.',
    video: video('single-ply-thread', 1080, 1060),
  },
  {
    title: 'Two ply',
    description: 'Two threads twisted into one. Stronger, smoother and slower to crease.',
    video: video('two-ply-thread', 1080, 1060),
  },
];

/**
 * What a card is written from. Sizes are divisors kept as text, so a larger number makes a smaller
 * card: on a window 360 points wide, '1.4' gives a width of about 257 and '1' gives the full 360.
 */
interface Card {
  title: string;
  description: string;
  picture: string;
  collectionId: string;
  /** The window's width divided by this gives the card's width, and the height of its image. */
  width?: string;
  /**
   * Divides the window's width as well, not its height. With 360 points, '1.2' makes the image 300
   * high.
   */
  height?: string;
  revealed?: boolean;
}

/**
 * Fills in what a card leaves out. A missing width or height becomes '1', and comparing revealed
 * with true turns a missing value into false, so the animation field is a boolean in each card.
 */
const card = ({ title, description, picture, collectionId, width = '1', height = '1', revealed }: Card) => ({
  image: image(picture, 1080, 1080),
  title,
  description,
  width,
  height,
  action: openCollection(collectionId, title),
  enable_slider_animation: revealed === true,
});

/** What leaves a margin on both sides, also on a tablet. */
const nearlyFull = { width: '1.09' };

/**
 * Styles are JSON text, not objects, so names and text values need their double quotes.
 */
const plain = '{"alignItems": "center", "paddingVertical": 32}';
/**
 * Differs from the plain style in its background alone, so change the padding in both to keep
 * sections equally tall around their content.
 */
const shaded = '{"alignItems": "center", "paddingVertical": 32, "backgroundColor": "#F6F6F6"}';

/**
 * Sections alternate between plain and shaded. A section with a single card spreads nearlyFull,
 * which sets the width and leaves the height to the card: on 360 points Cotton is about 330 wide
 * and its image 327 high. Sections without a heading keep empty strings, so that all have the same
 * fields.
 */
export const compositions = [
  {
    style: plain,
    title: 'Natural fibres',
    description: 'They breathe, they last, and they grow softer with every wash.',
    images: [
      card({
        title: 'Cotton',
        description: 'Long staples spun into a fine, even thread. Cool by day and easy to care for.',
        picture: 'cotton-fabric-poplin-sky',
        collectionId: catalogue.allShirts,
        ...nearlyFull,
        height: '1.1',
        revealed: true,
      }),
    ],
  },
  {
    style: shaded,
    title: 'Made for the season',
    description: '',
    images: [
      card({
        title: 'Linen',
        description: 'Dries in minutes and looks better for its creases.',
        picture: 'linen-fabric-sand',
        collectionId: catalogue.linen,
        width: '1.4',
        height: '1.2',
      }),
      card({
        title: 'Wool',
        description: 'Keeps its shape and keeps you warm without weight.',
        picture: 'wool-fabric-herringbone-charcoal',
        collectionId: catalogue.suits,
        width: '1.4',
        height: '1.2',
      }),
    ],
  },
  {
    style: plain,
    title: '',
    description: '',
    images: [
      card({
        title: 'Silk',
        description: 'A quiet sheen for the evening, blended with cotton so that it holds.',
        picture: 'silk-fabric-twill-wine',
        collectionId: catalogue.gentlemansCut,
        ...nearlyFull,
        height: '1.6',
        revealed: true,
      }),
    ],
  },
];

export const weaves = [
  {
    style: plain,
    title: 'For every day',
    description: 'Smooth or textured, these weaves go from the office to dinner.',
    images: [
      card({
        title: 'Poplin',
        description: 'Over one, under one. Flat, crisp and light.',
        picture: 'poplin-weave-ice',
        collectionId: catalogue.allShirts,
        width: '1.4',
        height: '1.2',
      }),
      card({
        title: 'Oxford',
        description: 'Two threads woven as one give it body and a soft hand.',
        picture: 'oxford-weave-indigo',
        collectionId: catalogue.allShirts,
        width: '1.4',
        height: '1.2',
      }),
    ],
  },
  {
    style: shaded,
    title: 'For an occasion',
    description: 'A diagonal line catches the light and lets the cloth fall.',
    images: [
      card({
        title: 'Twill',
        description: 'Dense, supple and hard to crease.',
        picture: 'twill-weave-forest',
        collectionId: catalogue.gentlemansCut,
        ...nearlyFull,
        height: '1.1',
        revealed: true,
      }),
    ],
  },
];

/**
 * Unlike a card, a mill has its animation switched on throughout. The exclusive mark has to be
 * asked for with a last argument of true.
 */
const mill = (
  title: string,
  picture: string,
  description: string,
  collectionId: string,
  show_exclusive = false,
) => ({
  image: image(picture, 1080, 650),
  title,
  description,
  btn_text: 'Explore fabrics',
  action: openCollection(collectionId, title),
  show_exclusive,
  enable_slider_animation: true,
});

export const mills = [
  mill(
    'Castellaro',
    'mill-castellaro-poplin-sky',
    'Fine cotton shirtings from a family mill at the foot of the Alps, woven since 1889.',
    catalogue.gentlemansCut,
    true,
  ),
  mill(
    'Northbeck & Sons',
    'mill-northbeck-herringbone-charcoal',
    'Worsted wool washed in soft moorland water, for suits that keep their line.',
    catalogue.suits,
    true,
  ),
  mill(
    'Suryatara Looms',
    'mill-suryatara-linen-terracotta',
    'Hand-finished linen and cotton blends, made for heat by people who know it.',
    catalogue.linen,
  ),
];
