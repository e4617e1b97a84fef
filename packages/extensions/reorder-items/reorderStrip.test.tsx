/*
 * Checks when the strip takes up room in the bag: while orders load, and not for a shopper without
 * any.
 */
import { renderBlock } from '@plovista/app/testing/page';
import { openShop } from '@plovista/shopify/testing/openShop';
import { screen } from '@testing-library/react-native';
import { ReorderProductScroller } from './ReorderProductScroller';

const shop = openShop();
/**
 * Gives null instead of throwing when the title is absent, which the second test relies on.
 */
const title = () => screen.queryByText('From your previous orders');

test('the strip has its place in the bag before the orders are there', async () => {
  await shop.login();
  renderBlock(ReorderProductScroller);
  expect(title()).toBeVisible();
  expect(screen.getByRole('progressbar')).toBeVisible();
});

test('who has not ordered yet sees none', async () => {
  await shop.login('kabir@halvorn.example', 'first-fitting');
  renderBlock(ReorderProductScroller);
  expect(title()).toBeNull();
});
