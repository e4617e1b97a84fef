import { placeholderPicture } from '../posts/placeholderPicture';
import type { VariationValue } from './options/variationValue';

const named = (names: string[]): VariationValue[] =>
  names.map((variationName, index) => ({ id: String(index + 1), variationName }));

/** What `ProductDetail` shows. */
export const sampleProduct = {
  title: 'Linen shirt with a band collar',
  mrp: '₹ 3,490',
  sellingPrice: '₹ 2,790',
  seller: 'Example Mills Limited',
  description:
    'Woven from long flax and washed until it is soft. It is cut to hang straight, and cool on the hottest of days.',
  images: ['Front', 'Back', 'Collar', 'Cuff'].map((key) => ({ key, uri: placeholderPicture(key) })),
  variations: {
    // So many that they stand in two lines.
    size: named(Array.from({ length: 15 }, (_, step) => `${6 + step / 2} UK`)),
    color: named([
      'White',
      'Black',
      'Navy',
      'Olive',
      'Maroon',
      'Teal',
      'Tan',
      'Gray',
      'Salmon',
      'Indigo',
      'Khaki',
    ]),
    largeVariations: named(
      ['White', 'Navy', 'Olive', 'Tan'].flatMap((colour) => [
        `${colour}, with horn buttons and a pocket on the left`,
        `${colour}, with buttons of the same cloth and no pocket`,
      ]),
    ),
  },
  productReview: [
    { name: 'Asha', rating: '4.5', review: 'Soft, and it keeps its shape.' },
    { name: 'Kabir', rating: '4.0', review: 'A little long, which I like.' },
    { name: 'Noor', rating: '2.5', review: 'It creases. Well, it is linen.' },
  ],
  categories: ['Shirts', 'Linen', 'Summer', 'Work', 'Travel', 'Weekend', 'White', 'New'].map((category) => ({
    category,
  })),
  paymentOptions: [{ option: 'By card' }, { option: 'At the door' }],
};
