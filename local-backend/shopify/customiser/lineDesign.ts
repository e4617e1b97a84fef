import type { Shop } from '../shop';

/** What was chosen for one part of a garment: a picture with the choice's name behind it, or the choice in words. */
export interface Choice {
  attributeName: string;
  values: string[];
}

type Told = Partial<Choice> | null;

const isChoice = (entry: Told): entry is Choice =>
  typeof entry?.attributeName === 'string' && Array.isArray(entry.values);

/** The design of the line of a bag that the address names, as the app writes it there; nothing for a new garment. */
export function lineDesign(shop: Shop, query: URLSearchParams): Choice[] {
  const named = (key: string) => Buffer.from(query.get(key) ?? '', 'base64').toString();
  const line = shop.carts.get(named('ck'))?.lines.find(({ id }) => id === named('web_itemid'));
  const text = line?.attributes.find(({ key }) => key === '_customized_attributes')?.value;
  try {
    const { attributes }: { attributes?: Told[] } = JSON.parse(text ?? '{}');
    return Array.isArray(attributes) ? attributes.filter(isChoice) : [];
  } catch {
    return [];
  }
}
