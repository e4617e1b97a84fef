/*
 * Switches on a cart limit for one collection, renders the sample bag and checks that the title of
 * one line is still on the screen.
 */
import { renderBlock } from '@plovista/app/testing/page';
import { cartLimit } from '@plovista/plugins/plovista-shopify-cart-limit/cartLimit';
import { screen } from '@testing-library/react-native';
import { Bag } from './Bag';

// Swallows what is logged as an error, so such a message neither shows nor fails the test.
jest.spyOn(console, 'error').mockImplementation();

test('the sample bag also stands where collections have limits', () => {
  const limit = {
    collections: [{ collection_id: '1' }],
    enable_item_quantity_limit: true,
    item_quantity_value_limit: '1',
  };
  cartLimit.activate({ id: cartLimit.id, settings: { collection_based_limits: [limit] } });
  renderBlock(Bag, {});
  expect(screen.getByText('Silk Knit Tie')).toBeTruthy();
});
