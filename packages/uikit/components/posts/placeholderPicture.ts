import { serviceUrl } from '@plovista/platform/endpoints';

/** A dark picture with the first letter of a title, for what has no picture of its own. */
export const placeholderPicture = (title = ''): string =>
  `${serviceUrl('placeholders')}/200x100/000000/707070/?text=${encodeURIComponent([...title][0] ?? '')}`;
