import { serviceUrl } from '@plovista/platform/endpoints';
import { isRecord } from '@plovista/platform/isRecord';

/** One part of a garment as the customiser page tells it. A value is the picture of a choice, with its name behind it. */
export interface CustomisationEntry {
  attributeName: string;
  values: string[] | string;
}

/** What was chosen for one part of a garment. */
interface Customisation {
  part: string;
  choice: string;
  picture: string;
}

const placements = ['leftcuff', 'collar', 'rib', 'pocket', 'chest'];

const placementPicture = (placement: string) =>
  `${serviceUrl('assets')}/public/pwa-assets/images/monogram-placement/${placement}.svg`;

/** Phones can't draw vector graphics. The retailer keeps each picture in both forms. */
const asBitmap = (url: string) => (/\.svg($|[#?])/i.test(url) ? url.replaceAll('.svg', '.png') : url);

const beforeQuery = (url: string) => url.split('?')[0] ?? '';

const nameOfChoice = (url: string): string =>
  beforeQuery(new URLSearchParams(url.split('?')[1]).get('imageTitle') ?? '');

function describe({ attributeName: part, values }: CustomisationEntry): Customisation {
  const texts = (Array.isArray(values) ? values : [values]).filter((value) => typeof value === 'string');
  const [first = ''] = texts;
  const picture = asBitmap(beforeQuery(first));
  if (part !== 'Monogram') return { part, choice: nameOfChoice(first), picture };
  const placement = first.toLowerCase();
  return {
    part,
    choice: texts.join(' '),
    picture: placements.includes(placement) ? asBitmap(placementPicture(placement)) : picture,
  };
}

const isEntry = (entry: unknown): entry is CustomisationEntry =>
  isRecord(entry) && typeof entry.attributeName === 'string';

/** What was chosen for a garment, in its order. Short sleeves have neither cuffs nor elbows. */
export function readCustomisations(entries: unknown): Customisation[] {
  const all = Array.isArray(entries) ? entries.filter(isEntry).map(describe) : [];
  const hasShortSleeves = all.some(({ part, choice }) => part === 'Sleeves' && choice === 'Short Sleeves');
  return all
    .filter(({ part, choice }) => part && choice)
    .filter(({ part }) => !(hasShortSleeves && /Cuff|Elbow/.test(part)));
}

/** The entries in the text that a garment carries in the bag. */
export function parseCustomisations(text: string | undefined): unknown {
  try {
    const design: unknown = JSON.parse(text ?? '');
    return isRecord(design) ? design.attributes : undefined;
  } catch {
    return undefined;
  }
}
