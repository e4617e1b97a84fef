/*
 * Turns the styles, garments and fabrics of the data files into product drafts for one given
 * moment. Styles are first unfolded into numbered wares, one for each colour unless the colours
 * are sold together, and every draft is then built from its ware. The ware list is computed once
 * on loading and shared, because a ware also has to find its sibling colours and the pieces that
 * go with it. Number, id, SKU, fabric code and usual creation date all hang on a ware's position
 * in that list.
 */
import { type ColourName, colours, fabrics, millOf, weightClass } from '../data/cloth';
import { designs } from '../data/designs';
import { garment } from '../data/garments';
import { type Style, styles } from '../data/styles';
import { metaobjectId, numberOf } from '../ids';
import { rupees, sum } from '../money';
import { daysFrom, moment } from '../time';
import { shopUrl, type Values } from './metafields';
import { picture } from './pictures';
import { type Draft, productId } from './product';

/** A style as it is sold: in one colour, or in all of them together. */
interface Ware {
  /**
   * Counts from 101 in the order of the list; it feeds the product id, the SKU and the fabric
   * code, so it must stay unique.
   */
  number: number;
  style: Style;
  /**
   * Holds a single colour for an ordinary style and all of them for a style sold together; the
   * first one names the default picture file.
   */
  colours: readonly ColourName[];
}

/**
 * Numbers are given after unfolding: a first style in three colours takes 101 to 103 and the next
 * style begins at 104. Putting a style or a colour in the middle therefore shifts the ids and SKUs
 * of everything behind it, while adding at the end leaves them alone.
 */
const wares: readonly Ware[] = styles
  .flatMap((style) =>
    style.together
      ? [{ style, colours: style.colours }]
      : style.colours.map((colour) => ({ style, colours: [colour] })),
  )
  .map((ware, index) => ({ ...ware, number: 101 + index }));

const idsOf = (some: readonly Ware[]) => some.map(({ number }) => productId(number));

const pictureOf = ({ style }: Ware) => garment(style.garment).picture;

/** What goes with a garment, by what their pictures show. */
const company: Readonly<Record<string, readonly string[]>> = {
  shirt: ['trousers', 'chinos', 'belt'],
  'camp-shirt': ['shorts', 'trousers'],
  polo: ['chinos', 'shorts'],
  tee: ['jeans', 'overshirt'],
  trousers: ['shirt', 'jacket', 'belt'],
  chinos: ['shirt', 'polo', 'belt'],
  jeans: ['tee', 'overshirt', 'jumper'],
  jacket: ['trousers', 'shirt', 'pocket-square'],
  suit: ['shirt', 'tie', 'pocket-square'],
  bundi: ['shirt', 'trousers'],
  jumper: ['chinos', 'shirt'],
};

/**
 * Takes the first two wares for each partner, in list order, so a shirt gets at most six: two
 * trousers, two chinos, two belts. Both places may go to two colours of one style, since those
 * stand side by side. A picture without an entry gives an empty list.
 */
const companyOf = (ware: Ware) =>
  (company[pictureOf(ware)] ?? []).flatMap((other) =>
    idsOf(wares.filter((candidate) => pictureOf(candidate) === other).slice(0, 2)),
  );

/** Where to look on, by the type of what was looked at. */
const neighbours: Readonly<Record<string, string>> = {
  Shirt: 'all-shirts',
  'T-Shirts': 'polos',
  Jackets: 'suits',
  Suits: 'suits',
  Knitwear: 'knitwear',
};

const paragraphs = (...texts: string[]) => texts.map((text) => `<p>${text}</p>`).join('');

/**
 * The style's own pattern has to be spread last to win over the one of the fabric; without one
 * nothing is spread and the fabric's pattern stays.
 */
const fabricOf = ({ style: { fabric, pattern } }: Ware) => ({
  ...fabrics[fabric],
  ...(pattern && { pattern }),
});

/**
 * Builds the picture name from subject, pattern and colour, as in "cloth-plain-navy" for a plain
 * fabric in navy. The colour is the key, not the name shown to customers, and the ware's first one
 * unless a caller passes another.
 */
const file = (ware: Ware, subject: string, colour = ware.colours[0]) =>
  `${subject}-${fabricOf(ware).pattern}-${colour}`;

/**
 * Reads the fabric through fabricOf, so a pattern set by the style also shows in the weave
 * picture. Composition, weave and wash care are each written under two keys and have to change
 * together.
 */
function fabricMetafields(ware: Ware): Values {
  const fabric = fabricOf(ware);
  const mill = millOf(fabric);
  return {
    'custom.weave': fabric.weave,
    'custom.weave_description': fabric.feel,
    'custom.weave_image_url': `${shopUrl}/cdn/shop/files/${file(ware, 'cloth')}.jpg`,
    'custom.weight': fabric.ounces,
    'global.meta_PrimaryFabricCode': `${ware.style.fabric.slice(0, 3).toUpperCase()}${ware.number}`,
    'global.meta_composition': fabric.composition,
    'global.meta_fabric': fabric.composition,
    'global.meta_weave': fabric.weave,
    'global.meta_Mill_Name': mill.name,
    'global.meta_Mill_Description': mill.story,
    'global.meta_Country_of_Origin': mill.country,
    'global.meta_Stretch': fabric.stretch,
    'global.meta_Wash': fabric.wash,
    'global.meta_Weight_Class': weightClass(fabric),
    'product_details.wash_care': fabric.wash,
  };
}

/** What a customer can choose, each choice with a picture that carries its name. */
function designMetafields(ware: Ware): Values {
  const { type, make, picture: subject } = garment(ware.style.garment);
  // A garment type without designs gives an empty list, which turns the featured text into false
  // and leaves the attributes empty.
  const design = Object.entries(designs[type] ?? {});
  // One picture serves every choice; only the imageTitle parameter tells them apart. The name is
  // encoded there because a space or an ampersand would otherwise break the address.
  const example = `${shopUrl}/cdn/shop/files/${file(ware, subject)}-detail.jpg`;
  return {
    'custom.make': make === 'READY_TO_WEAR' || make === 'HEMMING' ? 'Ready to Ship' : 'Custom Made',
    'custom.featured_customisations':
      design.length > 0 && paragraphs(`${design.map(([part]) => part).join(', ')}: yours to choose.`),
    'global.meta_custom_attributes': {
      designType: make,
      designAttributes: design.map(([attributeName, values]) => ({
        attributeName,
        values: values.map((name) => `${example}?imageTitle=${encodeURIComponent(name)}`),
      })),
    },
  };
}

function metafieldsOf(ware: Ware): Values {
  const { style } = ware;
  const { type, days, fit } = garment(style.garment);
  // Compares styles by identity, which works because unfolding hands the same style object to each
  // of its colours. The ware itself is among its siblings, hence the test for more than one.
  const siblings = wares.filter((other) => other.style === style);
  const names = ware.colours.map((name) => colours[name]);
  return {
    'custom.colour': names,
    'custom_fields.metaseocolor': names[0],
    'custom.fit': fit,
    'custom.just_in': style.isJustIn,
    'custom.size_fit_description': fit
      ? `${fit} fit. Take the size you usually wear.`
      : 'Cut to your own measurements.',
    'custom.product_tat': days,
    'custom.product_variants': siblings.length > 1 && idsOf(siblings),
    'custom.pair_with': companyOf(ware),
    'custom.looking_for_more': metaobjectId('looking_for_more', neighbours[type] ?? 'new-arrivals'),
    'seo.hidden': ware.colours.some((name) => name === style.comesSoon) && '1',
    'product_details.product_note': paragraphs(style.note),
    ...fabricMetafields(ware),
    ...designMetafields(ware),
  };
}

function draft(ware: Ware, now: Date): Draft {
  const { number, style } = ware;
  const { type, tag, sizes, sku, picture: subject, vendor = 'Halvorn' } = garment(style.garment);
  const names = ware.colours.map((name) => colours[name]);
  // Only a style sold by colour carries the colour in its title, which keeps the titles of its
  // siblings apart.
  const title = style.together ? style.title : `${names[0]} ${style.title}`;
  // For a style sold together, one matching colour marks the whole ware as sold out.
  const isSoldOut = ware.colours.some((name) => name === style.soldOut);
  // Cut, detail and cloth are shown for a ware of one colour; a style sold together shows one
  // picture per colour instead.
  const views = [file(ware, subject), `${file(ware, subject)}-detail`, file(ware, 'cloth')];
  return {
    number,
    title,
    productType: type,
    vendor,
    tags: [tag, ...(style.tags ?? [])],
    descriptionHtml: paragraphs(style.note, fabricOf(ware).feel),
    createdAt: moment(daysFrom(now, style.tags?.includes('__label:New') ? -2 : 71 - number)),
    images: style.together
      ? ware.colours.map((colour) => picture(file(ware, subject, colour), colours[colour]))
      : views.map((view) => picture(view, names[0])),
    film: style.film,
    options: [{ name: 'Color', values: names }, ...(sizes.length ? [{ name: 'Size', values: sizes }] : [])],
    sku: `${sku}${number}`,
    // Adds the surcharge of each chosen value to the base price: with 5000 as the base and 300
    // extra for one size, the sum is taken over 5000, 0 for the colour and 300.
    price: (choice) =>
      sum([style.price, ...choice.map(({ value }) => style.extra?.[value] ?? 0)].map(rupees)),
    compareAtPrice: style.was && rupees(style.was),
    // The checks run from the widest to the narrowest: a sold-out ware has nothing in any choice,
    // then a colour down to its last size has nothing in the other sizes. Only after that is a
    // count worked out, from title and choice and below 12 for sized goods, or a flat 60 for goods
    // without sizes.
    stock: (choice) => {
      if (isSoldOut) return 0;
      const values = choice.map(({ value }) => value);
      const { last } = style;
      if (last && values.includes(colours[last.colour]) && !values.includes(last.size)) return 0;
      // Cloth for what is sewn to order is on the bolt; sizes on the shelf run out.
      return sizes.length ? numberOf(`${title} ${values.join()}`) % 12 : 60;
    },
    requiresShipping: true,
    metafields: metafieldsOf(ware),
  };
}

/** Everything to wear that the shop sells. */
export const wardrobe = (now: Date): Draft[] => wares.map((ware) => draft(ware, now));
