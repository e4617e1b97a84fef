import { entriesOf } from '@plovista/core/template/toList';
import type { ActionHandler, ActionTable, GivenAction } from '@plovista/core/types';
import type { RequestedLine } from '../cart/cartChangeRequest';
import { openPage, pageOpener } from '../navigation/openPage';
import { ShopifyPages } from '../navigation/ShopifyPages';
import { sendGuestToLogin } from '../shopper';
import { collectionActions } from './collections';
import { openCart } from './openCart';
import { productActions } from './products';
import { savedItemActions } from './savedItems';

const openWishlist: ActionHandler<'OPEN_WISHLIST'> = async (_action, deps) => {
  if (await sendGuestToLogin('enable_wishlist_force_login', 'Please login to use Wishlist', deps)) return;
  await deps.handleAction(openPage(ShopifyPages.wishlist));
};

const openProductImage: ActionHandler<'OPEN_PRODUCT_IMAGE'> = ({ params = {} }, { handleAction }) => {
  const { indexImage: index, product, selectedVariant, images } = params;
  return handleAction(openPage('ZoomableImage', { index, product, selectedVariant, images }));
};

interface Picture {
  uri?: string;
  node?: { src?: string };
}

/** Shows pictures full-screen: those of a product, or with `directList` any that have an address of their own. */
const openPictures: ActionHandler<'OPEN_ZOOMABLE_IMAGE_SWIPER'> = ({ params = {} }, { handleAction }) => {
  const pictures = params.imageList;
  if (!pictures) throw new Error('OPEN_ZOOMABLE_IMAGE_SWIPER brings no pictures');
  const imageList = entriesOf(pictures).map(({ uri, node }) => (params.directList ? uri : node?.src));
  return handleAction(openPage('ZoomableImage', { imageList, index: params.indexImage || 0 }));
};

/** Editors store the choice as `value` and `label`. */
interface ChosenContent {
  value?: unknown;
  id?: unknown;
  label?: unknown;
  title?: unknown;
}

type ContentAction = GivenAction<'OPEN_BLOG_LIST'>;

/** Opens a page of texts by the id and title that an editor chose, else by those of the action. */
const contentOpener =
  (pageId: string, idOf: (action: ContentAction) => unknown): ActionHandler<'OPEN_BLOG_LIST'> =>
  (action, { handleAction }) => {
    const { value, id, label, title } = action.params ?? {};
    return handleAction(
      openPage(pageId, { id: value || id || idOf(action), title: label || title || action.title }),
    );
  };

declare module '@plovista/core/hooks/points' {
  interface Actions {
    /** Lines that come along are put into the bag first. */
    OPEN_CART: { params?: { lineItemsToAdd?: RequestedLine[] } };
    OPEN_WISHLIST: object;
    OPEN_PRODUCT_IMAGE: {
      params?: { indexImage?: number; product?: unknown; selectedVariant?: unknown; images?: unknown };
    };
    OPEN_ZOOMABLE_IMAGE_SWIPER: {
      params: { imageList: Picture[]; indexImage?: number; directList?: unknown };
    };
    OPEN_BLOG_CATEGORY_LIST: object;
    OPEN_BLOG_LIST: { blogId?: unknown; params?: ChosenContent };
    OPEN_POST_DETAIL_PAGE: object;
    OPEN_PAGE: { params?: ChosenContent };
  }
}

/** What leads to products, collections, the bag and the shop's texts. */
export const catalogueActions: ActionTable = {
  ...productActions,
  ...collectionActions,
  ...savedItemActions,
  OPEN_CART: openCart,
  OPEN_WISHLIST: openWishlist,
  OPEN_PRODUCT_IMAGE: openProductImage,
  OPEN_ZOOMABLE_IMAGE_SWIPER: openPictures,
  OPEN_BLOG_CATEGORY_LIST: pageOpener('postTitleList'),
  OPEN_BLOG_LIST: contentOpener('postList', ({ blogId }) => blogId),
  OPEN_POST_DETAIL_PAGE: pageOpener('postDetail'),
  OPEN_PAGE: contentOpener('pageDetail', ({ pageId }) => pageId),
};
