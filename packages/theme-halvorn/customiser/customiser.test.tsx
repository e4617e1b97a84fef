import { renderBlock } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { webPage } from '@plovista/platform/testing/webView';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react-native';
import { Modal, Text } from 'react-native';
import { setSettings } from '../settings';
import { getDesignUrl } from './bookingUrl';
import { CustomiserSheet } from './CustomiserSheet';
import { seedAttributes } from './designAttributes';
import { KeptSheets } from './KeptSheet';
import { getProductProperties } from './properties';
import { useCustomisation } from './useCustomisation';

const shop = 'https://halvorn-demo.example';
/**
 * Two values, of which the seeded design is expected to hold just the first.
 */
const collar = { attributeName: 'Collar', values: ['Spread', 'Mandarin'] };
const shirt = {
  id: 'gid://shopify/Product/7',
  title: 'Linen Shirt',
  handle: 'linen-shirt',
  productType: 'Shirt',
  tags: ['Product Type_Customisable'],
  onlineStoreUrl: `${shop}/products/linen-shirt`,
  variants: { edges: [] },
  global_meta_custom_attributes: { value: JSON.stringify({ designAttributes: [collar] }) },
};
/**
 * Carries the same design data as the shirt but another type and no tag; the first test expects no
 * _attributes for it.
 */
const chinos = { ...shirt, id: 'gid://shopify/Product/8', productType: 'Chinos', tags: [] };

/**
 * Keeps the sheet mounted while it is visible or its design is unbought. When neither holds, the
 * sheet leaves the tree and its web page goes too.
 */
function Host(props: BlockViewProps) {
  const customiser = useCustomisation(props, 'hvnSizeEditModal');
  return (
    <>
      <Text onPress={customiser.open}>Design</Text>
      <Text>{customiser.successCartModal ? 'In the bag' : 'Not in the bag'}</Text>
      {(customiser.visible || customiser.isUnbought) && (
        <CustomiserSheet
          isKept
          visible={customiser.visible}
          close={customiser.close}
          uri={customiser.bookingUrl}
          onMessage={customiser.onMessage}
        />
      )}
    </>
  );
}

/**
 * The result is what the add to the bag answers, so a test can let it fail.
 */
function openCustomiser(node: object = shirt, result: object = { status: 'success' }) {
  const add = jest.fn(() => result);
  const host = renderBlock(Host, {
    blockData: { node },
    pageState: { selectedSize: '40' },
    actions: { HVN_CUSTOM_ADD_TO_CART: add },
    wrapper: KeptSheets,
  });
  fireEvent.press(screen.getByText('Design'));
  // Read after the press, since the web page isn't there before the sheet opens.
  return { ...host, add, uri: (webPage.props.source as { uri: string }).uri };
}

/**
 * What the page posts when a design is done. The first field has the properties[...] form and
 * arrives as customSize; the second has not, and is no property.
 */
const finished = {
  plovistaAction: {
    action: 'ADD_TO_CART',
    params: {
      data: [
        { name: 'properties[customSize]', value: 'Tall' },
        { name: 'colour', value: 'navy' },
      ],
    },
  },
};

// Settings and the stored user outlive a test, so both are reset; each test starts as a guest.
beforeEach(() => {
  setSettings({});
  appStorageApi().setState({ user: {} });
});

test('a garment comes into the bag with its design, and the next one starts anew', async () => {
  const { add, page } = openCustomiser();
  expect(page().productAttributes).toMatchObject({
    _product_type: 'Shirt',
    _referrerName: 'NA',
    _attributes: JSON.stringify({ attributes: [{ ...collar, values: ['Spread'] }] }),
  });
  webPage.say(finished, `${shop}/`);
  expect(page().productAttributes).toMatchObject({ _product_type: 'Shirt', customSize: 'Tall' });
  await screen.findByText('In the bag');
  expect(add).toHaveBeenCalledTimes(1);
  // After a successful add the design is gone and the seeded values stand again, so the next
  // garment doesn't inherit the size "Tall".
  expect(page().productAttributes).not.toHaveProperty('customSize');
  expect(page().productAttributes).toHaveProperty('_product_type', 'Shirt');
  act(() => page().setBlockData({ node: chinos }));
  await waitFor(() => expect(page().productAttributes).toHaveProperty('_product_type', 'Chinos'));
  expect(page().productAttributes).not.toHaveProperty('_attributes');
});

test('a design outlives an add that failed, also on the page where it was made', async () => {
  const { add, page } = openCustomiser(shirt, { status: 'error', message: 'Try later' });
  webPage.say(finished, `${shop}/`);
  await waitFor(() => expect(add).toHaveBeenCalled());
  expect(screen.getByText('Not in the bag')).toBeVisible();
  expect(page().productAttributes).toHaveProperty('customSize', 'Tall');
  // The sheet is closed and hidden from queries, yet its web page is still mounted. The message
  // itself had marked the page as ready; a closed sheet that never became ready would be dropped.
  expect(screen.queryByLabelText('Customiser')).toBeNull();
  expect(webPage.isShown).toBe(true);

  fireEvent.press(screen.getByText('Design'));
  expect(screen.getByLabelText('Customiser')).toBeVisible();
  add.mockReturnValue({ status: 'success' });
  webPage.say(finished, `${shop}/`);
  await screen.findByText('In the bag');
  // Once bought, the design need not be kept, so Host takes the sheet out.
  expect(webPage.isShown).toBe(false);
});

test('a design whose size has gone meanwhile asks for one, and is kept', async () => {
  const { add, page, dispatched } = openCustomiser();
  // Removes the size after opening, so that it is missing when the finished design arrives.
  act(() => page().setPageState({ selectedSize: null }));
  webPage.say(finished, `${shop}/`);
  await waitFor(() =>
    expect(dispatched).toContainEqual({
      action: 'SHOW_MESSAGE',
      params: { title: 'Please Select Size First' },
    }),
  );
  // Waits until the attempt is over; checked earlier, an add still to come would go unnoticed.
  await waitFor(() => expect(page().cartLoading).toBe(false));
  expect(add).not.toHaveBeenCalled();
  expect(webPage.isShown).toBe(true);
});

test('a page that the customiser has led to can change nothing', () => {
  const { add, page } = openCustomiser();
  // Moves the web view's own address as well as the sender's, so the message comes from a page
  // that is not the customiser.
  webPage.visit('https://elsewhere.example/');
  webPage.say(finished, 'https://elsewhere.example/');
  expect(add).not.toHaveBeenCalled();
  expect(page().productAttributes).not.toHaveProperty('customSize');
});

test('the address tells the retailer, and nobody else, who the shopper is', () => {
  const user = { accessToken: 'secret', id: 'gid://shopify/Customer/5', email: 'a+b@example.com' };
  appStorageApi().setState({ user });
  // The "+" of the email must become %2B, as a bare one in a query reads as a space. The customer
  // id is cut down to its last part, 5.
  expect(openCustomiser().uri).toBe(
    `${shop}/products/linen-shirt/?view=appview-v3&accessToken=secret&customerId=5&email=a%2Bb%40example.com&ga_client_id=`,
  );
});

test('of a guest, who has no line that the retailer could find, the address tells only what to show', () => {
  const line = { checkoutId: 'cart', lineItemId: 'line', productType: 'Shirt' };
  // Without an access token customerPart returns before it looks at the line, so both ids are left
  // out, and so is editCustomisations.
  expect(getDesignUrl({ ...line, onlineStoreUrl: shirt.onlineStoreUrl })).toBe(
    `${shop}/products/linen-shirt/?view=picarioview`,
  );
});

test.each([
  ['of another host', 'https://evil.example/products/linen-shirt', 'halvorn.example/products/linen-shirt/'],
  [
    'of the store that lead elsewhere',
    `${shop}/account/logout?return_url=//evil.example#`,
    'halvorn.example/products/linen-shirt/',
  ],
  [
    'with a mark behind which a redirect would carry the login',
    `${shop}/products/a?b#`,
    'halvorn-demo.example/products/a/',
  ],
  [
    'that phones read in another way',
    'https://halvorn.example\\@evil.example/products/a',
    'halvorn.example/products/linen-shirt/',
  ],
  ['that are none', { href: 'x' }, 'halvorn.example/products/linen-shirt/'],
])('the login goes to no address %s', (_, onlineStoreUrl, place) => {
  appStorageApi().setState({ user: { accessToken: 'secret', id: 'gid://shopify/Customer/5' } });
  const { host, pathname, searchParams, hash } = new URL(openCustomiser({ ...shirt, onlineStoreUrl }).uri);
  expect(host + pathname).toBe(place);
  // An empty hash shows that the parameters stand in the query and not in a fragment.
  expect([searchParams.get('accessToken'), hash]).toEqual(['secret', '']);
});

test('the sheet can be left until its page stands there', () => {
  openCustomiser();
  webPage.fail();
  expect(screen.getByRole('button', { name: 'Close', hidden: false })).toBeVisible();
  // A new start clears the failure that the web view remembers; without it, the finish would still
  // report a page that isn't ready, and the close button would stay.
  webPage.start();
  webPage.finish();
  expect(screen.queryByTestId('leave-customiser')).toBeNull();
});

test('the tips give way when the page does not come', () => {
  // Set before rendering, so that timers started on mount are the ones moved on below.
  jest.useFakeTimers();
  openCustomiser();
  act(() => jest.advanceTimersByTime(20_000));
  // Of what lies in one place, a phone draws the last on top.
  const texts = screen.getAllByText(/^(Loading \.\.\.|Reload)$/).map(({ props }) => props.children);
  // The order is the point: "Reload" comes later in the tree, so it is drawn over the tips and can
  // be seen.
  expect(texts).toEqual(['Loading ...', 'Reload']);
  jest.useRealTimers();
});

// A field counts if its name has the properties[...] form and its value is a text that isn't
// empty; the number 4 is dropped, not converted.
test.each([
  ['properties[_size]', 'M', { _size: 'M' }],
  ['properties[_size]', '', {}],
  ['properties[_size]', 4, {}],
  ['colour', 'navy', {}],
])('of the form, %s with %p gives %p', (name, value, properties) => {
  expect(getProductProperties([{ name, value }])).toEqual(properties);
});

test('a jacket says how it is finished', () => {
  const jacket = { ...shirt, productType: 'Jackets', tags: ['Product Type_Hemming'] };
  expect(seedAttributes(jacket)).toMatchObject({ _designType: 'Product Type_Hemming' });
  // With no tag to name the finish, a fixed one is used.
  expect(seedAttributes({ ...jacket, tags: [] })).toMatchObject({
    _designType: 'Product Type-Semi-Stitched',
  });
  // Design data that can't be parsed gives undefined and does not throw.
  expect(seedAttributes({ ...jacket, global_meta_custom_attributes: { value: 'no JSON' } })).toBeUndefined();
});

test('a kept design is made above the modal that it was opened in, and the way back leaves it first', () => {
  const [closeModal, close] = [jest.fn(), jest.fn()];
  render(
    <AppModal isVisible onClose={closeModal}>
      <CustomiserSheet isKept visible close={close} uri={`${shop}/apps/design`} />
    </AppModal>,
    { wrapper: KeptSheets },
  );
  // Were it drawn with the app, on a phone the modal would hide it.
  const modal = screen.UNSAFE_getByType(Modal);
  // One inside the modal and one in all: the sheet is drawn in the modal that it was opened in,
  // and not a second time beside the app.
  expect(within(modal).getAllByLabelText('Customiser')).toHaveLength(1);
  expect(screen.getAllByLabelText('Customiser')).toHaveLength(1);
  // The phone's back button reaches a modal as requestClose. While the sheet is visible it has put
  // its own handler on the modal, so the sheet closes and the modal stays.
  fireEvent(modal, 'requestClose');
  expect(close).toHaveBeenCalledTimes(1);
  expect(closeModal).not.toHaveBeenCalled();
});
