import type { ImageSourcePropType } from 'react-native';

interface PressLogo {
  name: string;
  image: ImageSourcePropType;
}

/** The papers that have written about the retailer, line by line. */
export const stackedLogos: PressLogo[] = [
  { name: 'The Brass Thimble', image: require('./images/thimble.png') },
  { name: 'Tiffin Ledger', image: require('./images/tiffin.png') },
  { name: 'Parasol', image: require('./images/parasol.png') },
];

export const flatLogos: PressLogo[] = [
  { name: 'Monsoon Courier', image: require('./images/monsoon.png') },
  { name: 'Lamplighter', image: require('./images/lamplighter.png') },
  { name: 'Verandah Weekly', image: require('./images/verandah.png') },
];
