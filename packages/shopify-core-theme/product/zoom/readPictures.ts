/*
 * Turns loosely typed page parameters into pictures that have an address, and an index that is
 * kept within them.
 */
import { type ListAttribute, toList } from '@plovista/core/template/toList';
import type { UnknownRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';

export interface ZoomPicture {
  url: string;
  thumbnail?: string;
}

const textOf = (value: unknown): string | undefined =>
  typeof value === 'string' && value ? value : undefined;

function readPicture(value: unknown): ZoomPicture[] {
  // A bare address serves as both the picture and its thumbnail.
  const { uri, thumbnail }: UnknownRecord = isRecord(value) ? value : { uri: value, thumbnail: value };
  const url = textOf(uri);
  return url ? [{ url, thumbnail: textOf(thumbnail) }] : [];
}

/**
 * A string or a missing value gives no pictures.
 */
const listOf = (value: unknown): unknown[] =>
  typeof value === 'object' ? toList(value as ListAttribute<unknown> | null) : [];

/** The pictures that the page was opened with, and which of them comes first. Some openers only have addresses. */
export function readPictures({ images, imageList, index }: UnknownRecord = {}) {
  const given = listOf(images);
  const pictures = (given.length > 0 ? given : listOf(imageList)).flatMap(readPicture);
  // What is not a number becomes 0, and "2.7" becomes 2.
  const first = Math.trunc(Number(index)) || 0;
  // Without pictures the upper limit is -1, so the outer `Math.max` has to come last to give 0.
  return { pictures, firstIndex: Math.max(0, Math.min(first, pictures.length - 1)) };
}
