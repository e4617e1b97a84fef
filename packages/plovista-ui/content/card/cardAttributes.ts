import type { ActionRecord } from '@plovista/core/types';
import type { ImageSourcePropType } from 'react-native';

export interface CardAttributes {
  /** "type-1" and "type-2" have their picture beside the texts, "review" a small one; others have it on top. */
  type?: string;
  /** The address of the picture; it counts before `imgSrc`. */
  featureImg?: string;
  imgSrc?: ImageSourcePropType;
  /** Without a picture, the first letter of the title stands in its place. */
  postBlock?: boolean;
  /** With `postBlock`, the picture comes after the texts. */
  reverse?: boolean;
  titleMeta?: string;
  title?: string | number;
  /** Of a review, the rating. */
  excerpt?: string | number;
  strikeText?: string;
  desc?: string;
  htmlExcerpt?: boolean;
  stripTagsExcerpt?: boolean;
  /** Keeps the title of a "type-2" card on one line. */
  restrictLines?: boolean;
  meta?: { id?: string | number; iconName?: string; title?: string }[];
  extraText?: string;
  extraTextTwo?: string;
  message?: { title?: string };
  plovistaAction?: ActionRecord;
}

/** The texts that another look can dress; "letter" stands in the picture's place. */
export type CardTextName =
  'letter' | 'titleMeta' | 'title' | 'rating' | 'excerpt' | 'strikeText' | 'desc' | 'meta' | 'extraText';
