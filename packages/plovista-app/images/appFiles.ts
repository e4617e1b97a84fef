import { images } from '@plovista/files/images';
import type { ImageSourcePropType } from 'react-native';

export const appFiles = {
  /** The shipped image of a name, if there is one. */
  fromBundle: (name: string): ImageSourcePropType | undefined => images[name],
};
