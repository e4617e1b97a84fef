import { type DyeName, dyes } from './dyes';
import { type GroundName, grounds } from './palette';
import { scenes } from './scenes';
import { things } from './things';
import { type WeaveName, weaves } from './weaves';

export type PictureName = keyof typeof things | keyof typeof scenes;

/** What a garment is to be drawn in and on. */
export interface Wishes {
  weave?: WeaveName;
  tone?: DyeName;
  ground?: GroundName;
}

/** What a file's name asks for. */
export interface Wish {
  subject: string;
  weave: WeaveName;
  dye: DyeName;
  ground: GroundName | undefined;
  isDetail: boolean;
  /** The name without its size, for pictures that are lettering. */
  words: readonly string[];
  width: number;
  height: number;
}

/** The name of the file that shows a picture as it is wished for. */
export const nameOf = (
  name: PictureName,
  { weave, tone, ground }: Wishes,
  width: number,
  height: number,
): string =>
  [name, weave, tone, ground && `on-${ground}`, `${width}x${height}`].filter((part) => part).join('-');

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
  weaving: 'mill',
  loom: 'mill',
  thread: 'cloth',
  membership: 'membership-card',
  member: 'membership-card',
  non: 'membership-card',
  tape: 'tape-measure',
  chalk: 'tools',
  cutting: 'tools',
  measuring: 'tools',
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
  monogram: 'shirt',
  fit: 'shirt',
  shirts: 'shirt',
  store: 'shopfront',
  door: 'shopfront',
  opening: 'doorway',
  town: 'rooftops',
  balcony: 'rooftops',
  confidence: 'rooftops',
  gentlemans: 'wardrobe',
  vesko: 'jacket',
};

const known = [...Object.keys(things), ...Object.keys(scenes)].filter((subject) => subject !== 'cloth');

/** The thing that a name speaks of: by its own name wherever that stands, else by what people call it. */
function subjectIn(words: readonly string[]): string {
  const spelled = `-${words.join('-')}-`;
  const last = words.at(-1) ?? '';
  if (words.length > 1 && ['title', 'logo', 'icon'].includes(last)) return callings[last] ?? last;
  return (
    known.find((subject) => spelled.includes(`-${subject}-`)) ??
    Object.entries(callings).find(([word]) => words.includes(word))?.[1] ??
    'cloth'
  );
}

const isIn =
  <Name extends string>(table: Record<Name, unknown>) =>
  (word: string): word is Name =>
    Object.hasOwn(table, word);

/** What something is made of when its name doesn't say. */
const usual: Readonly<Record<string, { weave?: WeaveName; dye: DyeName }>> = {
  shirt: { weave: 'oxford', dye: 'sky' },
  polo: { weave: 'pique', dye: 'sage' },
  trousers: { weave: 'twill', dye: 'sand' },
  jacket: { weave: 'herringbone', dye: 'navy' },
  suit: { dye: 'navy' },
  cloth: { weave: 'herringbone', dye: 'navy' },
  logo: { dye: 'navy' },
  rooftops: { dye: 'sky' },
  'membership-card': { dye: 'navy' },
  'gift-card': { dye: 'terracotta' },
};
const mild = ['sky', 'sand', 'slate', 'sage', 'white', 'indigo'] as const;

const details = new Set(['detail', 'collar', 'cuff', 'placket', 'fit']);

/** Reads a name like `shirt-linen-sand-on-mist-1200x1500`. What it leaves open follows from the rest, always in the same way. */
export function readName(name: string): Wish {
  const [, spoken = name, ground = '', width, height] =
    /^(.*?)(?:-on-([a-z]+))?(?:-(\d{2,4})x(\d{2,4}))?$/.exec(name) ?? [];
  const isGround = isIn(grounds)(ground);
  const words = (isGround || !ground ? spoken : `${spoken}-on-${ground}`).split('-');
  const subject = subjectIn(words);
  const letters = [...spoken].reduce((sum, letter) => sum + letter.charCodeAt(0), 0);
  return {
    subject,
    weave: words.find(isIn(weaves)) ?? usual[subject]?.weave ?? 'plain',
    dye: words.find(isIn(dyes)) ?? usual[subject]?.dye ?? mild[letters % mild.length] ?? 'sand',
    ground: isGround ? ground : undefined,
    isDetail: words.some((word) => details.has(word)),
    words,
    width: Number(width ?? 1200),
    height: Number(height ?? 1500),
  };
}
