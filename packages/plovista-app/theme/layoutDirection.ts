import { useIsRightToLeft } from '@plovista/platform/textDirection';
import { Platform } from 'react-native';

/** Where the text of a field begins. Phones turn only other texts with the layout. */
export const useFieldAlign = () => (useIsRightToLeft() ? 'right' : 'left');

/** The same for all other texts, also those whose script runs the other way. */
export const useTextAlign = () => (useIsRightToLeft() && Platform.OS === 'web' ? 'right' : 'left');
