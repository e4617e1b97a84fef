interface BuyState {
  isComingSoon: boolean;
  /** The shopper has not chosen a size of a garment that comes in sizes. */
  lacksSize: boolean;
  isInStock: boolean;
  /** A line of the bag is being changed. */
  isChange: boolean;
}

/** What the button says that puts a product into the bag. */
export function buyCaption({ isComingSoon, lacksSize, isInStock, isChange }: BuyState): string {
  if (isComingSoon) return 'Coming Soon';
  if (lacksSize) return 'Please Select Size First';
  if (!isInStock) return 'YOUR SIZE IS OUT OF STOCK';
  return isChange ? 'SAVE CHANGES' : 'ADD TO BAG';
}
