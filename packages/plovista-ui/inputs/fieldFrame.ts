import { type Colors, hexToRGBA } from '@plovista/app/theme/colors';

/** What is filled in or chosen in a form stands in one kind of frame. */
export const fieldFrame = ({ text, background }: Pick<Colors, 'text' | 'background'>) => ({
  borderWidth: 1,
  borderColor: hexToRGBA(text, 0.7),
  // The text field in it has a frame of its own, with corners of 6.
  borderRadius: 7,
  backgroundColor: background,
});
