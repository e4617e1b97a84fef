import { renderBlock } from '@plovista/app/testing/page';
import { webPage } from '@plovista/platform/testing/webView';
import { fireEvent, screen } from '@testing-library/react-native';
import { SesamiBookingWidget } from './SesamiBookingWidget';

const open = (tags: string[]) =>
  renderBlock(SesamiBookingWidget, {
    attributes: { productId: 'gid://shopify/Product/1', variantId: 'gid://shopify/ProductVariant/2', tags },
    pageState: { productAttributes: { Hem: 'Turn-Up' } },
  });

/**
 * The empty Note is dropped by readBooking, which keeps no falsy values.
 */
const booking = { 'properties[Date]': '8 Jan', 'properties[Time]': '10:30', 'properties[Note]': '' };

test('only a service is booked', () => {
  open(['Linen']);
  expect(screen.queryByText('Appointment Time')).toBeNull();
});

test('the time goes into the bag with the service, until it is given up', () => {
  const { page } = open(['Linen', 'sesami-service']);
  fireEvent.press(screen.getByText('Pick a time'));
  const { uri } = webPage.props.source as { uri: string };
  expect(uri).toMatch(/\/shopify\/sesami\/\?shopId=&productId=1&variantId=2$/);

  // Three messages must leave the sheet open: a booking from another address, text that is not
  // JSON, and an object with no key containing "properties".
  webPage.say(booking, 'https://elsewhere.example/');
  webPage.say('no booking', uri);
  webPage.say({ height: 400 }, uri);
  expect(webPage.isShown).toBe(true);
  webPage.say(booking, uri);
  expect(webPage.isShown).toBe(false);
  expect(screen.getByText('8 Jan Time 10 30')).toBeOnTheScreen();
  const time = { Date: '8 Jan', Time: '10:30' };
  expect(page()).toMatchObject({
    productAttributes: { Hem: 'Turn-Up', ...time },
    _lineItemAttributes: time,
  });

  fireEvent.press(screen.getByRole('button', { name: 'Remove' }));
  // Hem was there before the booking, so giving the time up takes out Date and Time alone.
  expect(page().productAttributes).toEqual({ Hem: 'Turn-Up' });
  expect(page()._lineItemAttributes).toEqual({});
  expect(screen.getByText('Pick a time')).toBeOnTheScreen();
});
