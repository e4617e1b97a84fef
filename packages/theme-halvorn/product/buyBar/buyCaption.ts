import { soldOutTitle } from '../../ui/HvnButton';

interface BuyState {
  isComingSoon: boolean;
  /** The shopper must choose a size before anything else. */
  needsSize: boolean;
  isInStock: boolean;
  /** A line of the bag is being changed. */
  isChange: boolean;
}

/** What the button says that puts a product into the bag. */
export function buyCaption({ isComingSoon, needsSize, isInStock, isChange }: BuyState): string {
  if (isComingSoon) return 'Coming Soon';
  // Where nothing is left, no size can be chosen.
  if (!isInStock) return soldOutTitle;
  if (needsSize) return 'Please Select Size First';
  return isChange ? 'SAVE CHANGES' : 'ADD TO BAG';
}
