import type { ViewStyle } from 'react-native';
import type { GridLook, Referrer } from './cardRules';

interface FrameOptions extends GridLook {
  windowWidth: number;
  isTablet: boolean;
  referrer: Referrer;
  gridViewListing?: unknown;
  horizontal?: boolean;
  /** The card fills the cell that a recycling list gives it. */
  flashListComponent?: boolean;
}

/** Parts of the window that a card in a row takes, by the row's title. */
const shares: Readonly<Record<string, number>> = {
  'Pair With': 1.95,
  'You May Also Like': 1.95,
  'Recently Viewed': 1.95,
  'Daily Drops Upcoming Products': 1.8,
};

const gaps: Readonly<Record<string, number>> = {
  'The Gentleman Cut': 28,
  'Recently Viewed': 30,
  'You May Also Like': 50,
  'Pair With': 30,
};

function gapBelow({ name = '', title = '' }: Referrer): number {
  // The bag's own bar lies over the end of its page.
  if (title === 'Recently Viewed' && name.includes('cart')) return 150;
  return gaps[title] ?? 0;
}

/** How much room a card takes in its list. */
export function cardFrame(options: FrameOptions): ViewStyle {
  const { windowWidth, isTablet, referrer, gridViewListing, horizontal, flashListComponent } = options;
  const { showMultipleProducts, showSingleProduct } = options;
  if (showMultipleProducts) return { width: windowWidth / 4 };
  if (gridViewListing) {
    const isWide = showSingleProduct && referrer.name !== 'wishlist' && referrer.title !== 'Similar Products';
    return { width: isWide ? '100%' : windowWidth / 2 - 2 };
  }
  const alone = isTablet ? 300 : windowWidth / 2.25;
  return {
    width: flashListComponent
      ? '100%'
      : horizontal
        ? windowWidth / (shares[referrer.title ?? ''] ?? 2)
        : alone,
    paddingBottom: gapBelow(referrer),
  };
}

interface PictureOptions {
  gridViewListing?: unknown;
  imageRatio?: unknown;
  size?: string;
}

/** How high the pictures of a card are. */
export function pictureFrame({ gridViewListing, imageRatio, size }: PictureOptions): ViewStyle {
  if (gridViewListing === true) return { width: '100%', aspectRatio: 0.625 };
  const ratio = Number(imageRatio) || 0;
  if (size === 'sm') return { width: 100, height: ratio ? 80 * ratio : 100 };
  return { width: '100%', aspectRatio: ratio ? 0.625 : 1 };
}
