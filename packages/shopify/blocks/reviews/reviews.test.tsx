/*
 * Checks the review blocks against a test shop, from writing a review to finding it on the page of
 * its product. The first test goes through several pages in turn: it reads the count, submits the
 * form, then opens the product again and last the full list. The shop opened at the top must keep
 * the new review between these renders. The other tests draw a single block with data of their
 * own.
 */
import { Photo } from '@plovista/app/images/Photo';
import { registerTable, renderBlock, renderPage } from '@plovista/app/testing/page';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openShop } from '../../testing/openShop';
import { ReviewItem } from './ReviewItem';
import { ReviewSummary } from './ReviewSummary';
import { reviewBlocks } from './reviewBlocks';

const shop = openShop();
registerTable(reviewBlocks);

const productPage = [
  { name: 'shopify/review-summery-wrapper', clientId: 'summary', attributes: {} },
  { name: 'shopify/shopify-review-list-preview', clientId: 'newest', attributes: {} },
];

test('a review with four stars is written, and counts on the page of its product', async () => {
  const { id } = shop.variantOf('navy-pique-polo').product;
  // Called twice, before and after the review is written, so that both counts come from a fresh
  // mount of the same blocks.
  const open = () => renderPage(productPage, { blockData: { node: { id } } });
  // `children` may be one string or an array of pieces; `String` joins either, and the first run
  // of digits is the count. "from 12 reviews" gives 12.
  const count = async () => Number(/\d+/.exec(String((await screen.findByText(/^from/)).props.children)));
  const first = open();
  const before = await count();
  first.unmount();

  const form = renderPage([{ name: 'shopify/product-review-add', clientId: 'form', attributes: {} }], {
    blockData: { productId: id },
  });
  fireEvent.press(screen.getByRole('radio', { name: '4 / 5' }));
  expect(screen.getByText('Rating (4)')).toBeTruthy();
  // Submitted too early on purpose: without an email the form has to show its message and stay
  // open.
  fireEvent.press(screen.getByText('Submit Review'));
  expect(await screen.findByText('Please enter a valid email')).toBeTruthy();
  fireEvent.changeText(screen.getByLabelText('Email'), 'mira@halvorn.example');
  fireEvent.changeText(screen.getByLabelText('Review Title'), 'Wears well');
  fireEvent.press(screen.getByText('Submit Review'));
  // `at(-1)` is undefined while nothing is dispatched, so the check fails and is tried again until
  // the form asks to go back.
  await waitFor(() => expect(form.dispatched.at(-1)?.action).toBe('GO_BACK'));
  form.unmount();

  const { dispatched } = open();
  // Emptied in place, since the page keeps pushing to this same array. The list compared below
  // then holds just the two presses.
  dispatched.length = 0;
  expect(await screen.findByText('Wears well')).toBeTruthy();
  expect(await count()).toBe(before + 1);
  // Matches ratings of a single digit, such as "4 / 5"; a label like "4.3 / 5" does not count.
  expect(screen.getAllByLabelText(/^\d \/ 5$/)).toHaveLength(5);
  fireEvent.press(screen.getByText('See All Reviews'));
  fireEvent.press(screen.getByText('Add Review'));
  // The page was opened with a product under `node`, yet both actions must pass its id on as
  // `productId`.
  const params = { pageData: { productId: id } };
  expect(dispatched).toEqual([
    { action: 'OPEN_REVIEWS_LIST', params },
    { action: 'OPEN_ADD_REVIEW', params },
  ]);

  renderPage([{ name: 'shopify/review-list', clientId: 'all', attributes: {} }], {
    blockData: { productId: id },
  });
  expect(await screen.findByText('Wears well')).toBeTruthy();
});

// The figures arrive as strings. The rows cover no reviews, the singular, the plural, and an empty
// average, for which the summary must not even offer to add a review.
test.each([
  [{ average_rating: '0.00', total_reviews: '0' }, 'Be the first to write a review'],
  [{ average_rating: '4.333', total_reviews: '1' }, 'from 1 review'],
  [{ average_rating: '4.333', total_reviews: '12' }, 'from 12 reviews'],
  [{ average_rating: '', total_reviews: '12' }, null],
])('the summary of %j says %p', (blockData, expected) => {
  renderBlock(ReviewSummary, { blockData });
  if (expected) expect(screen.getByText(expected)).toBeTruthy();
  else expect(screen.queryByText('Add Review')).toBeNull();
});

test('a review shows what it has', () => {
  const small = (url: string) => ({ urls: { small: url } });
  // The middle picture has an empty address and must be left out, which makes two photos of three.
  const pictures = [small('https://a.example/1.png'), small(''), small('https://a.example/3.png')];
  renderBlock(ReviewItem, {
    blockData: { rating: 3.5, verified: 'nothing', reviewer: { name: '' }, pictures },
  });
  expect(screen.queryByText('Verified')).toBeNull();
  expect(screen.UNSAFE_getAllByType(Photo)).toHaveLength(2);
});
