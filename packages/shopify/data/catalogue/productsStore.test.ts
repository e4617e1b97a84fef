import { openShop } from '../../testing/openShop';
import { registerHiddenProducts } from '../listFilters/hiddenProducts';
import { productsStore } from './productsStore';

const shop = openShop();
const { takeSent } = shop;
const [first, second, third, fourth] = shop.records.products.map(({ id, handle }) => ({ id, handle }));
const idsOf = (products: { id: string }[]) => products.map(({ id }) => id);

it('loads each product once, and several together', async () => {
  const id = first?.id ?? '';
  expect(await productsStore.getProduct(id)).toMatchObject({ id });
  const ids = [third?.id ?? '', id, 'gid://shopify/Product/1', second?.id ?? ''];
  expect(idsOf(await productsStore.getProducts(ids))).toEqual([third?.id, id, second?.id]);
  expect(takeSent().map(({ variables }) => variables?.ids)).toEqual([[id], ids.filter((own) => own !== id)]);

  expect(await productsStore.getProductByHandle(first?.handle ?? '')).toMatchObject({ id });
  expect(await productsStore.getProducts([id, third?.id ?? ''])).toHaveLength(2);
  expect(takeSent()).toEqual([]);
  expect(await productsStore.getProduct('gid://shopify/Product/1')).toBe(false);
});

it('remembers which handles lead nowhere', async () => {
  const handles = ['gone', fourth?.handle ?? ''];
  expect(idsOf(await productsStore.getProductsByHandles(handles))).toEqual([fourth?.id]);
  await productsStore.getProductsByHandles(handles);
  expect(takeSent()).toHaveLength(1);
  expect(await productsStore.getProductByHandle('gone')).toBeNull();
  expect(takeSent()).toHaveLength(1);
});

it('asks again after a failure', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  const url = process.env.EXPO_PUBLIC_BACKEND_URL;
  process.env.EXPO_PUBLIC_BACKEND_URL = 'http://localhost:1';
  expect(await productsStore.getProductsByHandles(['later'])).toEqual([]);
  expect(await productsStore.getProductByHandle('later')).toBe(false);
  await expect(productsStore.getProduct('gid://shopify/Product/2')).rejects.toThrow();
  expect(log).toHaveBeenCalledTimes(2);
  log.mockRestore();

  process.env.EXPO_PUBLIC_BACKEND_URL = url;
  await productsStore.getProductsByHandles(['later']);
  expect(takeSent()).toHaveLength(1);
});

it('knows the products that lists hide', async () => {
  registerHiddenProducts();
  const hidden = shop.records.products.find(
    ({ metafields }) => metafields['plovista.hide_product_status'] === 'true',
  );
  expect(await productsStore.getProduct(hidden?.id ?? '')).toMatchObject({ handle: hidden?.handle });
});
