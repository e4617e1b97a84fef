/*
 * Describes the cloths behind the shop's garments: the name under which each dye is sold, the
 * mills, and a record for each fabric with its make-up, weight, stretch and care. A fabric refers
 * to its mill by key, and a helper follows that key to the mill's details. Mills and fabrics are
 * checked with satisfies, which keeps their literal keys, so types can be derived from the data
 * and a wrong reference fails to compile.
 */
import type { DyeName } from '../../pictures/dyes';
import type { WeaveName } from '../../pictures/weaves';

/** The colours that the shop sells, by the dye that pictures use. */
export const colours: Readonly<Record<DyeName, string>> = {
  white: 'White',
  ecru: 'Ecru',
  oatmeal: 'Oatmeal',
  sand: 'Sand',
  khaki: 'Khaki',
  sky: 'Sky Blue',
  ice: 'Ice Blue',
  pink: 'Shell Pink',
  lavender: 'Lavender',
  sage: 'Sage',
  olive: 'Olive',
  forest: 'Forest Green',
  terracotta: 'Terracotta',
  tobacco: 'Tobacco',
  wine: 'Wine',
  slate: 'Slate',
  charcoal: 'Charcoal',
  indigo: 'Indigo',
  navy: 'Navy',
  black: 'Black',
};

/**
 * The same set as DyeName, since the table above is declared over it: a new dye without a name for
 * sale does not compile. These are the keys, such as 'sky', and not the shown names, such as 'Sky
 * Blue'.
 */
export type ColourName = keyof typeof colours;

/**
 * A tuple for each mill in the order name, country, story, on which millOf relies when it takes
 * one apart. All three are strings, so the compiler would not notice two of them swapped.
 */
const mills = {
  nandivar: [
    'Nandivar Mills',
    'India',
    'Weaving long-staple Indian cotton beside the Noyyal river for three generations.',
  ],
  calvane: [
    'Tessitura Calvane',
    'Italy',
    'A family mill in the Biella hills that spins, weaves and washes under one roof.',
  ],
  loughmoy: ['Loughmoy Linen', 'Ireland', 'Wet-spun flax, woven slowly and washed soft in the Irish north.'],
  harrowmere: [
    'Harrowmere & Sons',
    'England',
    'Worsteds and tweeds from the Pennine valleys, finished in soft local water.',
  ],
  sabarvan: ['Sabarvan Denim', 'India', 'Rope-dyed indigo on restored shuttle looms in Ahmedabad.'],
} satisfies Record<string, [name: string, country: string, story: string]>;

/**
 * What has to be known of each cloth. The type is checked against the table below but does not
 * replace the table's own, narrower type.
 */
interface Fabric {
  composition: string;
  /**
   * The weave in words, for people. It need not match the pattern: the stripe is a Poplin drawn as
   * bengal, and the fleece is a French terry drawn as jersey.
   */
  weave: string;
  /** How pictures draw it. */
  pattern: WeaveName;
  feel: string;
  /**
   * A key of the table above and not the mill's name. Removing a mill that a fabric still uses is
   * therefore a compile error and not an undefined entry in millOf.
   */
  mill: keyof typeof mills;
  /**
   * Decides the weight class, so a small correction here can move a cloth into another band.
   */
  ounces: number;
  stretch: 'None' | 'Slight' | 'Comfort';
  /**
   * One string, with the instructions parted by ' | '. Their number varies: three in the shared
   * texts, two for denim and leather.
   */
  wash: string;
}

/**
 * Care texts shared by several fabrics, so a change in wording reaches all that use them. Only
 * denim and leather write their own.
 */
const machine = 'Machine wash cold | Dry in the shade | Iron while slightly damp';
const gentle = 'Hand wash in cool water | Dry flat, away from sunlight | Do not tumble dry';
/**
 * Goes to the worsted, the hopsack, the blend of linen and wool, and the silk. The two fabrics
 * from Calvane called merino and cottonKnit take the gentle text instead.
 */
const dry = 'Dry clean only | Rest a day between wears | Brush with a soft brush';

/** What the shop's cloths are made of, and how they wear. */
export const fabrics = {
  oxford: {
    composition: '100% cotton',
    weave: 'Oxford',
    pattern: 'oxford',
    mill: 'nandivar',
    ounces: 4.6,
    stretch: 'None',
    wash: machine,
    feel: 'A soft basket weave with body, which looks better with every wash.',
  },
  poplin: {
    composition: '100% Giza cotton',
    weave: 'Poplin',
    pattern: 'poplin',
    mill: 'calvane',
    ounces: 3.3,
    stretch: 'None',
    wash: machine,
    feel: 'Smooth, crisp and cool, with a quiet sheen.',
  },
  herringbone: {
    composition: '100% cotton',
    weave: 'Herringbone',
    pattern: 'herringbone',
    mill: 'calvane',
    ounces: 4.1,
    stretch: 'None',
    wash: machine,
    feel: 'A fine twill whose ribs turn back on themselves; dense, soft and slow to crease.',
  },
  stripe: {
    composition: '100% cotton',
    weave: 'Poplin',
    pattern: 'bengal',
    mill: 'nandivar',
    ounces: 3.5,
    stretch: 'None',
    wash: machine,
    feel: 'Yarn-dyed stripes that stay sharp, on a light and even cloth.',
  },
  check: {
    composition: '100% cotton',
    weave: 'Twill',
    pattern: 'gingham',
    mill: 'nandivar',
    ounces: 4.4,
    stretch: 'None',
    wash: machine,
    feel: 'A brushed twill, warm to the touch but easy in our weather.',
  },
  linen: {
    composition: '100% linen',
    weave: 'Plain',
    pattern: 'linen',
    mill: 'loughmoy',
    ounces: 4.8,
    stretch: 'None',
    wash: machine,
    feel: 'Dry, airy and a little uneven, the way flax should be.',
  },
  suitingLinen: {
    composition: '70% linen, 30% wool',
    weave: 'Hopsack',
    pattern: 'linen',
    mill: 'loughmoy',
    ounces: 8.5,
    stretch: 'None',
    wash: dry,
    feel: 'The dry hand of linen, held in shape by a little wool.',
  },
  worsted: {
    composition: '100% merino wool',
    weave: 'Twill',
    pattern: 'twill',
    mill: 'harrowmere',
    ounces: 9,
    stretch: 'Slight',
    wash: dry,
    feel: 'High-twist wool that breathes, drapes cleanly and shakes off its creases overnight.',
  },
  hopsack: {
    composition: '100% merino wool',
    weave: 'Hopsack',
    pattern: 'hopsack',
    mill: 'harrowmere',
    ounces: 9.5,
    stretch: 'Slight',
    wash: dry,
    feel: 'An open basket weave: plenty of texture, very little weight.',
  },
  pique: {
    composition: '100% cotton',
    weave: 'Piqué',
    pattern: 'pique',
    mill: 'nandivar',
    ounces: 6.2,
    stretch: 'Slight',
    wash: machine,
    feel: 'A waffled knit that keeps its shape and lets the air through.',
  },
  jersey: {
    composition: '100% long-staple cotton',
    weave: 'Jersey',
    pattern: 'jersey',
    mill: 'nandivar',
    ounces: 5.3,
    stretch: 'Slight',
    wash: machine,
    feel: 'Compact and smooth, with enough weight to hang well.',
  },
  fleece: {
    composition: '100% cotton',
    weave: 'French terry',
    pattern: 'jersey',
    mill: 'nandivar',
    ounces: 10.5,
    stretch: 'Slight',
    wash: machine,
    feel: 'Looped on the inside, clean on the outside.',
  },
  merino: {
    composition: '100% extra-fine merino wool',
    weave: 'Knit',
    pattern: 'rib',
    mill: 'calvane',
    ounces: 8,
    stretch: 'Comfort',
    wash: gentle,
    feel: 'Light enough for an Indian winter and soft enough to wear on the skin.',
  },
  cottonKnit: {
    composition: '100% combed cotton',
    weave: 'Knit',
    pattern: 'rib',
    mill: 'calvane',
    ounces: 9,
    stretch: 'Comfort',
    wash: gentle,
    feel: 'A dry, springy knit with a clear stitch.',
  },
  chino: {
    composition: '97% cotton, 3% elastane',
    weave: 'Twill',
    pattern: 'twill',
    mill: 'nandivar',
    ounces: 8.2,
    stretch: 'Comfort',
    wash: machine,
    feel: 'Garment-washed twill that gives a little when you sit.',
  },
  corduroy: {
    composition: '100% cotton',
    weave: 'Corduroy',
    pattern: 'corduroy',
    mill: 'nandivar',
    ounces: 9.2,
    stretch: 'None',
    wash: machine,
    feel: 'Fine wales with a soft, chalky surface.',
  },
  denim: {
    composition: '98% cotton, 2% elastane',
    weave: 'Denim',
    pattern: 'denim',
    mill: 'sabarvan',
    ounces: 11.5,
    stretch: 'Comfort',
    wash: 'Wash seldom, cold and inside out | Dry in the shade',
    feel: 'Rope-dyed indigo that fades where you bend.',
  },
  smart: {
    composition: '72% viscose, 24% polyamide, 4% elastane',
    weave: 'Knit',
    pattern: 'twill',
    mill: 'calvane',
    ounces: 9.8,
    stretch: 'Comfort',
    wash: machine,
    feel: 'Looks like a pressed trouser, moves like a track pant.',
  },
  silk: {
    composition: '100% mulberry silk',
    weave: 'Knit',
    pattern: 'rib',
    mill: 'calvane',
    ounces: 5,
    stretch: 'None',
    wash: dry,
    feel: 'A square-ended knit with a dry hand.',
  },
  leather: {
    composition: 'Full-grain leather',
    weave: 'Leather',
    pattern: 'plain',
    mill: 'harrowmere',
    ounces: 12,
    stretch: 'None',
    wash: 'Wipe with a dry cloth | Wax twice a year',
    feel: 'Vegetable-tanned and cut from a single piece.',
  },
} satisfies Record<string, Fabric>;

/**
 * The literal keys, such as 'oxford' or 'denim'. They survive because the table uses satisfies;
 * declaring it as Record<string, Fabric> would widen this type to string and let misspelt names
 * through.
 */
export type FabricName = keyof typeof fabrics;

/**
 * Gives the tuple's parts their names. For denim the key 'sabarvan' leads to the name 'Sabarvan
 * Denim', the country 'India' and the story. There is no branch for an unknown mill, because the
 * type of the key admits only listed ones.
 */
export const millOf = (fabric: Fabric) => {
  const [name, country, story] = mills[fabric.mill];
  return { name, country, story };
};

/**
 * Each limit belongs to the heavier band: below 5 is Light, from 5 to just under 9 is Medium, and
 * 9 or more is Heavy. So linen at 4.8 is Light, silk at 5 is Medium and the worsted at exactly 9
 * is Heavy.
 */
export const weightClass = ({ ounces }: Fabric) => (ounces < 5 ? 'Light' : ounces < 9 ? 'Medium' : 'Heavy');
