/** What a page says of the product that goes into the bag. */
export interface BagTexts {
  title?: string;
  featureImage?: string;
  salePrice?: string;
}
