import type { ClickAttributes } from '@plovista/app/blocks/blockClick';
import type { ActionRecord } from '@plovista/core/types';
import type { ImageResizeMode } from 'react-native';

/** A picture of a swiper. */
export interface SwiperRecord {
  uri?: string;
  /** The caption, with what stands below it. */
  title?: string;
  authorName?: string;
  timeStamp?: string;
  plovistaAction?: ActionRecord;
  /** The picture's own size. */
  dimensions?: { width?: number; height?: number };
  id?: string | number;
  attributes?: Pick<ClickAttributes, '__plovista_analytics'>;
}

/** A text is the picture's address. */
export type SwiperEntry = string | SwiperRecord;

export const recordOf = (entry: SwiperEntry): SwiperRecord =>
  typeof entry === 'string' ? { uri: entry } : entry;

/** What all swipers read. */
export interface SwiperAttributes {
  imageList?: SwiperEntry[];
  /** The page to show. */
  index?: number | string;
  resizeMode?: ImageResizeMode;
  /** Shows the captions; the text itself does not show. */
  title?: unknown;
}
