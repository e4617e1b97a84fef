/*
 * Draws the gallery hook on a test page with a product from the test shop and follows what it
 * lists, fetches and dispatches. loadProduct gives the pictures known alt texts and adds a model
 * and a film to the media; renderGallery puts a variant and a chosen colour into the page's state
 * and collects the dispatched actions. The filters are set before each test and taken away after
 * it, along with the settings, since both live outside the drawn page.
 */
import { renderHookOnPage } from '@plovista/app/testing/onPage';
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import type { ActionRecord } from '@plovista/core/types';
import { act } from '@testing-library/react-native';
import { Image } from 'expo-image';
import type { ProductEdge } from '../../data/catalogue/productRecord';
import { runShopifyMethod } from '../../data/requests/runShopifyMethod';
import { configureShop } from '../../testing/configureShop';
import { openShop } from '../../testing/openShop';
import { useProductImages } from './useProductImages';

openShop({});
/**
 * Nothing is downloaded; the spy counts the calls.
 */
const prefetch = jest.spyOn(Image, 'prefetch').mockResolvedValue(true);

beforeEach(() => {
  addFilter('plovista-image-sizes', 'test', () => ({ width: 500 }));
  // As a theme answers: with a new record each time.
  addFilter('shopify-product-image-filter-options', 'test', () => ({
    enabled: true,
    optionKey: 'Color',
    optionKeyMatchString: '{{optionValue}}',
  }));
});
// Clearing the mocks resets their calls but keeps the resolved value of prefetch, which is set
// just once above.
afterEach(() => {
  defaultHooks.removeFilter('plovista-image-sizes', 'test');
  defaultHooks.removeFilter('shopify-product-image-filter-options', 'test');
  appPluginStoreApi().setState({ plugins: {} });
  jest.clearAllMocks();
});

const film = {
  node: {
    mediaContentType: 'VIDEO',
    sources: [{ url: 'https://shop.example/walk.mp4' }],
    previewImage: { originalSrc: 'https://shop.example/walk.jpg' },
  },
};
/**
 * A kind of media that the gallery is expected to leave out.
 */
const model = { node: { mediaContentType: 'MODEL_3D' } };

/** A product of the shop whose pictures show two colours and one detail, with a film beside them. */
async function loadProduct(): Promise<ProductEdge> {
  const data = await runShopifyMethod<ProductEdge>('product', { productHandle: 'navy-pique-polo' });
  const pictures = data?.node.images?.edges ?? [];
  // The tests count on three pictures, so a changed fixture fails here with a clear message.
  if (!data || pictures.length < 3) throw new Error('The shop has no such product');
  const altTexts = ['Navy', 'Sand', null];
  const images = pictures.map(({ node }, index) => ({ node: { ...node, altText: altTexts[index] } }));
  // The film goes last, which lets a test find it at media.length - 1.
  const media = { edges: [...(data.node.media?.edges ?? []), model, film] };
  return { node: { ...data.node, images: { edges: images.slice(0, 3) }, media } };
}

/**
 * The variant's picture is the third one, whose alt text is null. It therefore stays in the
 * gallery whichever colour is chosen, and the tests can follow its position.
 */
async function renderGallery(isMedia = false) {
  const blockData = await loadProduct();
  const last = blockData.node.images?.edges[2]?.node;
  const variant = { node: { id: 'm', image: { src: last?.src } } };
  const dispatched: ActionRecord[] = [];
  const onAction = async (action: ActionRecord) => void dispatched.push(action);
  const props = { blockData, onAction, isMedia };
  const rendered = renderHookOnPage(() => useProductImages(props), {
    pageState: { variant, filter: { Color: 'Navy' } },
  });
  // Puts the width before the last dot, so "polo.jpg" becomes "polo_500x.jpg".
  const thumbnail = last?.src?.replace(/\.(?=[^.]*$)/, '_500x.');
  return { ...rendered, blockData, variant, dispatched, last, thumbnail };
}

test('the gallery follows the chosen colour, and fetches its pictures once', async () => {
  const { result, rerender, page, last, thumbnail } = await renderGallery();
  const { width, height, src: uri } = last ?? {};
  expect(result.current.imageList).toHaveLength(2);
  expect(result.current.imageList[1]).toEqual({ thumbnail, width, height, uri, altText: null });
  // The index counts from 1: the variant's picture comes second, after the one for Navy.
  expect(result.current).toMatchObject({ index: 2, imageRatio: Number(height) / Number(width) });

  // The filter answers with a new record on this redraw too. Without useSteady the list would be
  // rebuilt and its pictures fetched a second time.
  rerender(undefined);
  expect(prefetch).toHaveBeenCalledTimes(1);
  expect(prefetch).toHaveBeenCalledWith(result.current.imageList.map((image) => image.thumbnail));

  // No picture is named Olive, so the neutral one is left alone and moves to position 1.
  await act(async () => page().setPageState({ filter: { Color: 'Olive' } }));
  expect(result.current.imageList.map(({ altText }) => altText)).toEqual([null]);
  expect(result.current.index).toBe(1);

  // Olive is still chosen, yet the three pictures show, because the setting stops alt texts from
  // deciding.
  await act(async () => configureShop({ disable_pdp_image_switching_using_alt_text: true }));
  expect(result.current.imageList).toHaveLength(3);
  expect(result.current.index).toBe(3);
});

test('pictures and films open where the shopper has turned to', async () => {
  const { result, blockData, variant, dispatched, last } = await renderGallery(true);
  const { media, imageList } = result.current;
  const filmIndex = media.length - 1;
  expect(media.map(({ node }) => node.mediaContentType)).not.toContain('MODEL_3D');
  expect(media[result.current.index - 1]?.node.image?.originalSrc).toBe(last?.src);
  // Adding the thumbnail must not write into the product's own record.
  expect(film.node.previewImage).toEqual({ originalSrc: 'https://shop.example/walk.jpg' });

  // Stands in for a swiper that the shopper has turned to the film.
  result.current.swiperRef.current = { getCurrentIndex: () => filmIndex, scrollToIndex: () => {} };
  await act(async () => {
    // The first call takes the swiper's position and finds the film. Entry 0 has no video source
    // and entry 99 doesn't exist, so those two dispatch nothing, and one OPEN_VIDEO is expected
    // below.
    await result.current.openVideo();
    await result.current.openVideo({ videoIndex: 0 });
    await result.current.openVideo({ videoIndex: 99 });
    await result.current.openImage({ imageIndex: 1 });
    await result.current.shareProduct();
  });
  expect(dispatched).toEqual([
    {
      action: 'OPEN_VIDEO',
      params: { source: film.node.sources[0], thumbnail: 'https://shop.example/walk_500x.jpg' },
    },
    {
      action: 'OPEN_PRODUCT_IMAGE',
      params: { product: blockData, indexImage: 1, selectedVariant: variant, images: imageList },
    },
    {
      action: 'SHARE_ITEM',
      params: { message: blockData.node.title, url: blockData.node.onlineStoreUrl },
    },
  ]);
  await act(async () => result.current.setImageIndex(2));
  expect(result.current.currentImageIndex).toBe(2);
});
