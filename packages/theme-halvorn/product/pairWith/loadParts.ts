/*
 * Finds the first collection whose metafield names parts, then loads these by their ids and hands
 * them over with the collection's headings. Empty texts become undefined on the way, so a view
 * needs to test for one kind of nothing only.
 */
import { loadLookingForMore } from '../../queries/loadLookingForMore';
import { type Metafield, parseIds } from '../metafields';

/** A collection of the product, with what it has to tell of the product's parts. */
export interface TellingCollection {
  node: {
    _sum_of_its_parts?: Metafield;
    _sum_of_its_parts_heading?: Metafield;
    _sum_of_its_parts_sub_heading?: Metafield;
  };
}

/** One part of a product. */
export interface Part {
  id: string;
  title?: string;
  content?: string;
  picture?: string;
  link?: string;
  linkText?: string;
}

/**
 * Answers with a list of one or none, so that flat() in loadParts drops a part that was not found:
 * [[a], [], [c]] becomes [a, c].
 */
async function loadPart(id: string): Promise<Part[]> {
  const fields = await loadLookingForMore(id);
  if (!fields) return [];
  const field = (name: string) => fields.find(({ key }) => key === name);
  const text = (name: string) => field(name)?.value || undefined;
  return [
    {
      id,
      title: text('block_title'),
      content: text('block_content'),
      picture: field('block_image')?.reference?.image?.url,
      link: text('block_link'),
      linkText: text('link_button_text'),
    },
  ];
}

export interface PartsOfProduct {
  heading?: string;
  subHeading?: string;
  parts: Part[];
}

/** What the first collection tells that has anything to tell. */
export async function loadParts(collections: TellingCollection[]): Promise<PartsOfProduct | undefined> {
  const telling = collections.find(({ node }) => node._sum_of_its_parts?.value)?.node;
  if (!telling?._sum_of_its_parts?.value) return undefined;
  // The parts load side by side and keep the order of the ids. Should one load fail, or the
  // metafield hold no JSON list, the whole promise rejects and no part is returned.
  const parts = await Promise.all(parseIds(telling._sum_of_its_parts.value).map(loadPart));
  return {
    heading: telling._sum_of_its_parts_heading?.value || undefined,
    subHeading: telling._sum_of_its_parts_sub_heading?.value || undefined,
    parts: parts.flat(),
  };
}
