import type { Page } from '../../page';
import { pictures, product } from './product';
import { productList } from './productList';
import { searchPage } from './search';
import { wishList } from './wishList';

/** The pages that the shop's actions open. */
export const shopPages: Record<string, Page> = {
  productList,
  searchPage,
  productDetail: product,
  ZoomableImage: pictures,
  WishList: wishList,
};
