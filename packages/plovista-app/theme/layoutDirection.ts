import { useIsRightToLeft } from '@plovista/platform/textDirection';

/** The icon of what leads on. */
export const useForwardIcon = () => (useIsRightToLeft() ? 'chevron-left' : 'chevron-right');

/** Where the text of a field begins. Phones turn only other texts with the layout. */
export const useFieldAlign = () => (useIsRightToLeft() ? 'right' : 'left');
