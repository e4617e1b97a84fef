import { type ColourName, colours } from '../data/cloth';
import { numberOf } from '../ids';
import { isWeave } from './cloth';
import { scenes, things } from './things';

/** What a file's name asks for. */
export interface Wish {
  subject: string;
  weave: string | undefined;
  colour: ColourName;
  isDetail: boolean;
  /** The name without its size, for pictures that are lettering. */
  words: readonly string[];
  width: number;
  height: number;
}

/** Words by which the shop's people call what is drawn under another name. */
const callings: Readonly<Record<string, string>> = {
  title: 'lettering',
  logo: 'lettering',
  icon: 'icon',
  weaves: 'swatches',
  compositions: 'swatches',
  books: 'swatches',
  wall: 'swatches',
  rolls: 'swatches',
  folded: 'folded',
  drops: 'folded',
  banner: 'folded',
  fabric: 'cloth',
  fabrics: 'cloth',
  weave: 'cloth',
  weaving: 'cloth',
  loom: 'cloth',
  thread: 'cloth',
  mill: 'cloth',
  membership: 'membership-card',
  member: 'membership-card',
  non: 'membership-card',
  tape: 'tape-measure',
  chalk: 'tools',
  cutting: 'tools',
  measuring: 'tools',
  monogram: 'tools',
  tailor: 'atelier',
  tailors: 'atelier',
  tailoring: 'atelier',
  fitting: 'atelier',
  service: 'atelier',
  stylist: 'atelier',
  community: 'atelier',
  measure: 'atelier',
  collar: 'shirt',
  cuff: 'shirt',
  placket: 'shirt',
  fit: 'shirt',
  shirts: 'shirt',
  store: 'shopfront',
  door: 'shopfront',
  town: 'rooftops',
  stairs: 'rooftops',
  doorway: 'rooftops',
  balcony: 'rooftops',
  courtyard: 'rooftops',
  confidence: 'rooftops',
  gentlemans: 'suit',
  vesko: 'jacket',
};

const known = [...Object.keys(things), ...Object.keys(scenes)];

/** The thing that a name speaks of: by its own name wherever that stands, else by what people call it. */
function subjectIn(words: readonly string[]): string {
  const spelled = `-${words.join('-')}-`;
  const last = words.at(-1) ?? '';
  if (['title', 'logo', 'icon'].includes(last)) return callings[last] ?? last;
  return (
    known.find((subject) => spelled.includes(`-${subject}-`)) ??
    Object.entries(callings).find(([word]) => words.includes(word))?.[1] ??
    'cloth'
  );
}

const isColour = (word: string): word is ColourName => Object.hasOwn(colours, word);

/** The colour of what is named without one. */
const usual: Readonly<Record<string, ColourName>> = {
  suit: 'navy',
  jacket: 'navy',
  trousers: 'sand',
  'membership-card': 'navy',
  'gift-card': 'terracotta',
};
const mild = ['sky', 'sand', 'slate', 'sage', 'white', 'indigo'] as const;

const details = new Set(['detail', 'collar', 'cuff', 'placket', 'fit']);

/** Reads a name like `shirt-linen-sand-1200x1500`. What it leaves open follows from the rest, always in the same way. */
export function readName(name: string): Wish {
  const [, spoken = name, width, height] = /^(.*?)(?:-(\d{2,4})x(\d{2,4}))?$/.exec(name) ?? [];
  const words = spoken.split('-');
  const subject = subjectIn(words);
  return {
    subject,
    weave: words.find(isWeave),
    colour: words.find(isColour) ?? usual[subject] ?? mild[numberOf(spoken) % mild.length] ?? 'sand',
    isDetail: words.some((word) => details.has(word)),
    words,
    width: Number(width ?? 1200),
    height: Number(height ?? 1500),
  };
}
