import { renderBlock } from '@plovista/app/testing/page';
import * as location from '@plovista/platform/location';
import { shop as keys } from '@plovista/platform/shop';
import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setSettings } from '../../settings';
import { estimateDay } from './estimateDelivery';
import { ProductTat } from './ProductTat';

const shop = openShop();
const located = jest.spyOn(location, 'currentPosition');
jest.spyOn(console, 'error').mockImplementation();

beforeEach(async () => {
  setSettings({ google_place_api_key_ios: keys.googlePlacesKey });
  await simpleLocalStore.delete('deliveryData');
});

function openProduct(handle = 'sage-irish-linen-shirt') {
  const product = shop.records.products.find((one) => one.handle === handle);
  if (!product) throw new Error(`There is no product "${handle}".`);
  const { id, productType, tags } = product;
  return renderBlock(ProductTat, { blockData: { node: { id, productType, tags: [...tags] } } });
}

const field = () => screen.getByLabelText('Enter Pincode');
const enter = (pincode: string) => fireEvent.changeText(field(), pincode);
const submit = (pincode: string) => {
  enter(pincode);
  fireEvent(field(), 'submitEditing');
};
const pause = (milliseconds: number) =>
  act(() => new Promise((resolve) => setTimeout(resolve, milliseconds)));
const countCalls = (part: string) => shop.backend.requests.filter(({ url }) => url.includes(part)).length;
const calls = () => ['getTat', 'geocode', 'booked-slots'].map(countCalls);
const answers = [/^Free (delivery|shipping) by \d\d \w{3}$/, 'VIEW SLOTS', 'VIEW DETAILS'];
const countAnswers = () => answers.filter((text) => screen.queryByText(text)).length;

test('a pincode tells day, visits and store, and still does when it is typed again', async () => {
  await shop.login();
  const { dispatched } = openProduct();
  submit('411001');
  await waitFor(() => expect(countAnswers()).toBe(3));
  expect(screen.getByText('Nearest store : Halvorn Koregaon Park')).toBeVisible();
  fireEvent.press(screen.getByText('VIEW SLOTS'));
  fireEvent.press(screen.getByText('VIEW DETAILS'));
  const params = { searchedTxt: '411001', isCurrentLocation: false };
  expect(dispatched).toEqual([
    { action: 'OPEN_INAPP_PAGE', pageId: 'travelingStylistProductDetail', params },
    { action: 'OPEN_INAPP_PAGE', pageId: 'OurStore', params },
  ]);

  enter('41100');
  expect(countAnswers()).toBe(0);
  submit('411001');
  expect(countAnswers()).toBe(3);
  expect(calls()).toEqual([1, 1, 1]);

  submit('500034');
  expect(await screen.findByText('Uh-oh! No nearby stores found.')).toBeVisible();
  expect(screen.queryByText('VIEW SLOTS')).toBeNull();
});

test('only what failed is asked for once more', async () => {
  await shop.login();
  openProduct();
  shop.backend.faults.push({ match: 'getTat', status: 500, times: 1 });
  submit('411001');
  fireEvent.press(await screen.findByText('Try again'));
  await waitFor(() => expect(countAnswers()).toBe(3));
  expect(calls()).toEqual([2, 1, 1]);
});

test('where the retailer does not deliver, no day is told, and an earlier promise goes', async () => {
  const estimate = { pincode: '411001', message: 'Free delivery by 01 Jan', day: estimateDay() };
  await simpleLocalStore.save('deliveryData', { Shirt_CUSTOM_DESIGN: estimate });
  openProduct();
  expect(screen.getByText('Delivery date')).toBeVisible();
  enter('411001');
  expect(await screen.findByText(estimate.message)).toBeVisible();
  shop.backend.faults.push({ match: 'getTat', status: 200, body: { success: false } });
  submit('411001');
  expect(await screen.findByText('VIEW DETAILS')).toBeVisible();
  await waitFor(() => expect(countCalls('getTat')).toBe(1));
  expect(await screen.findByText('No delivery date for this pincode')).toBeVisible();
  expect(await simpleLocalStore.get('deliveryData')).toEqual({});
  expect(screen.queryByText('Try again')).toBeNull();
});

test('a promise of another day does not stand in for an answer that fails', async () => {
  const estimate = { pincode: '411001', message: 'Free delivery by 02 Dec', day: '2020-11-24' };
  await simpleLocalStore.save('deliveryData', { Shirt_CUSTOM_DESIGN: estimate });
  shop.backend.faults.push({ match: 'getTat', status: 500 });
  openProduct();
  expect(await screen.findByText('Try again', undefined, { timeout: 4000 })).toBeVisible();
  expect(field()).toHaveProp('value', '411001');
  expect(screen.getByText('Delivery date')).toBeVisible();
});

test('an answer that comes after the shopper has typed on changes nothing', async () => {
  openProduct();
  shop.backend.faults.push({ match: 'getTat', delay: 300, times: 1 });
  submit('110003');
  await waitFor(() => expect(countCalls('getTat')).toBe(1));
  submit('411001');
  const kept = {
    Shirt_CUSTOM_DESIGN: { pincode: '411001', message: expect.any(String), day: estimateDay() },
  };
  const seeKept = async () => expect(await simpleLocalStore.get('deliveryData')).toEqual(kept);
  await waitFor(seeKept);
  await pause(500);
  await seeKept();
  expect(screen.getByText(answers[0] ?? '')).toBeVisible();
});

test('the last pincode comes back for a garment of the same kind, unless the shopper is quicker', async () => {
  const estimate = { pincode: '411001', message: 'Free delivery by 01 Jan' };
  await simpleLocalStore.save('deliveryData', { Shirt_CUSTOM_DESIGN: estimate });
  const first = openProduct('white-irish-linen-shirt');
  await screen.findByText('Nearest store : Halvorn Koregaon Park');
  expect(field()).toHaveProp('value', '411001');
  first.unmount();

  openProduct('white-irish-linen-shirt');
  enter('4');
  await pause(2200);
  expect(field()).toHaveProp('value', '4');
});

test('the phone’s position brings its pincode; one that is refused leaves the field as it was', async () => {
  openProduct();
  enter('4110');
  located.mockRejectedValueOnce(new Error('refused'));
  const locate = () => fireEvent.press(screen.getByRole('button', { name: 'Use my current location' }));
  locate();
  expect(await screen.findByText(/^Your phone does not tell us where you are/)).toBeVisible();
  expect(field()).toHaveProp('value', '4110');

  located.mockResolvedValueOnce({ latitude: 28.6, longitude: 77.2 });
  locate();
  expect(await screen.findByText('Nearest store : Halvorn Khan Market')).toBeVisible();
  expect(field()).toHaveProp('value', '110003');
});
