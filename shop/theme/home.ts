import shop from '../../shop.json';
import { openCollection } from '../actions';
import { image } from '../media';

const { catalogue } = shop;

const category = (title: string, picture: string, collectionId: string) => ({
  title,
  image: image(picture, 240, 240),
  action: openCollection(collectionId, title),
});

/** The round tiles above product lists. */
export const categories = [
  category('Shirts', 'oxford-shirt', catalogue.allShirts),
  category('Linen', 'linen-shirt', catalogue.linen),
  category('Trousers', 'trousers', catalogue.trousers),
  category('Polos', 'polo', catalogue.polos),
  category('Suits', 'suit', catalogue.suits),
  category('Sale', 'folded-shirts', catalogue.sale),
];

/** One at a time, above the home page. */
export const homeOffers = [
  { offer: 'Buy 5 garments, and the sixth is free' },
  { offer: 'Alterations on your first order are on us' },
  { offer: 'Free shipping within India' },
];

export const offers = [
  { offerLabel: '5 Plus 1', offerDescription: 'Buy 5 products and get 1 free' },
  { offerLabel: 'First Fitting', offerDescription: 'Alterations on your first order are on us' },
];

/** The first belongs to the collection page, which shows none now; the second to the product page. */
export const celebrityBanners = [
  {},
  { image: image('celebrity-sale-banner', 1080, 1080), action: openCollection(catalogue.sale, 'Sale') },
];
