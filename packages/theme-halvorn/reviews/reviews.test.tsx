/*
 * Renders the review blocks as pages or singly against a shop with a local backend, and checks
 * what they show and where they lead. The block table is registered once, before any page is
 * rendered. Products get their ratings from the local review data, while reviews added during a
 * test go through the shop's client. Where a test expects that nothing changes, it first waits for
 * late answers, since the check would otherwise pass too early.
 */
import { registerTable, renderBlock, renderPage } from '@plovista/app/testing/page';
import { reviewBlocks as commerceReviewBlocks } from '@plovista/shopify/blocks/reviews/reviewBlocks';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { reviewsOf } from '../../../local-backend/shopify/data/reviews';
import { ReviewItem } from './ReviewItem';
import { ReviewSummary } from './ReviewSummary';
import { reviewBlocks } from './reviewBlocks';

const shop = openShop();
// Later keys win, so the theme's blocks replace the general ones of the same name.
registerTable({ ...commerceReviewBlocks, ...reviewBlocks });

const wellKnown = 'white-irish-linen-shirt';

/** A product as its page has it, with the number of its reviews. */
function productOf(handle: string) {
  const { id, title } = shop.variantOf(handle).product;
  // Counted from the local data, which does not grow with reviews added in a test.
  const judgeme_reviews_count = { value: String(reviewsOf(handle).length) };
  const reviews_rating = { value: '{"value":"4.52"}' };
  // The tag looks like a template expression. The first test expects the product unchanged in the
  // action, so it fails if the expression gets filled in on the way.
  return { id, title, tags: ['{{pageState.pageId}}'], reviews_rating, judgeme_reviews_count };
}
/**
 * Both blocks share one page, so that a star pressed in the summary can reach the filter through
 * the page state.
 */
const openProduct = (handle: string) =>
  renderPage(
    [
      { name: 'shopify/review-summery-wrapper', clientId: 'review-summery-wrapper', attributes: {} },
      { name: 'halvorn/review-filter', clientId: 'review-filter', attributes: {} },
    ],
    { blockData: { node: productOf(handle) } },
  );
const review = (handle: string, rating: number, title: string) =>
  shop.client().addReview({
    mutationData: {
      product_id: productOf(handle).id,
      name: 'Ira',
      email: 'ira@halvorn.example',
      rating,
      title,
    },
  });
const tab = (name: string) => screen.getByRole('tab', { name });
/** Answers that would still change something have come. */
const settled = () => act(() => new Promise((resolve) => setTimeout(resolve, 50)));
/**
 * Undefined while no such heading stands, which lets a waiting check simply try again.
 */
const heading = () => screen.queryByText(/^All Reviews/)?.props.children;

test('the best reviews stand on the page, and lead to all of them', async () => {
  await review(wellKnown, 5, 'Wears well');
  const { dispatched } = openProduct(wellKnown);
  await screen.findByText('Wears well');
  // The summary counts the added review, 23 + 1 = 24, while the link below still says 23 from the
  // product's own field. The heading says 10, the size of the first page of reviews.
  await screen.findByText('24 Reviews');
  expect(heading()).toBe('All Reviews (10)');
  // The pattern ends after the 5, so bars with labels such as "5 / 5: 12" stay out. What remains
  // is the average of the summary, followed by the five reviews on show.
  const [average, ...given] = screen
    .getAllByLabelText(/^\d \/ 5$/)
    .map((stars) => stars.props.accessibilityLabel);
  expect(average).toBe('4 / 5');
  expect(given).toHaveLength(5);
  // The labels start with a single digit, so sorting them as text also sorts them by stars.
  expect(given).toEqual([...given].sort().reverse());

  fireEvent.press(screen.getByText('View all 23 reviews'));
  const product = productOf(wellKnown);
  const action = { action: 'OPEN_REVIEWS_LIST', params: { pageData: { productId: product.id, product } } };
  expect(dispatched.at(-1)).toEqual(action);
});

test('the reviews follow the summary whenever another star is pressed there', async () => {
  openProduct(wellKnown);
  // A bar without reviews is disabled, so the pattern waits for a count that starts with 1 to 9.
  fireEvent.press(await screen.findByLabelText(/^2 \/ 5: [1-9]/));
  await waitFor(() => expect(heading()).toBe('All Reviews (2)'));
  fireEvent.press(tab('All reviews'));
  // The page state already holds 2, so this press changes nothing there and the list stays with
  // all reviews.
  fireEvent.press(screen.getByLabelText(/^2 \/ 5: [1-9]/));
  await settled();
  expect(heading()).toBe('All Reviews (10)');
});

const unreviewed = () => {
  const product = shop.records.products.find(({ handle }) => reviewsOf(handle).length === 0);
  if (!product) throw new Error('Every product has reviews');
  return product.handle;
};

test('a star that nobody gave leaves the tabs, which lead back', async () => {
  const handle = unreviewed();
  // One review of five stars and one of four: the heading goes to 1 for five stars, the list is
  // empty for one star, and all reviews make 2.
  for (const rating of [5, 4]) await review(handle, rating, 'Soft');
  openProduct(handle);
  fireEvent.press(await screen.findByLabelText('5 / 5: 1'));
  await waitFor(() => expect(heading()).toBe('All Reviews (1)'));
  fireEvent.press(tab('1 star'));
  await screen.findByText('No reviews found');
  fireEvent.press(tab('All reviews'));
  await waitFor(() => expect(heading()).toBe('All Reviews (2)'));
});

test('a product without reviews shows neither rating nor reviews', async () => {
  openProduct(unreviewed());
  // A request has a status once it is answered. Before that, the absence of a heading would prove
  // nothing.
  const isAnswered = () =>
    shop.backend.requests.some(({ body, status }) => status && body.includes('perPage'));
  await waitFor(() => expect(isAnswered()).toBe(true));
  await settled();
  expect(screen.queryByRole('header')).toBeNull();
});

test('all reviews come page after page, by star, and again after a failure', async () => {
  const priceRange = { maxVariantPrice: { amount: '3490.0' } };
  const product = { ...productOf(wellKnown), priceRange };
  const pageData = { productId: product.id, product };
  renderPage([{ name: 'shopify/review-list', clientId: 'all', attributes: {} }], {
    blockData: pageData,
    currentAction: { action: 'OPEN_REVIEWS_LIST', params: { pageData } },
  });
  expect(screen.getByText('4.5')).toBeTruthy();
  expect(screen.getByLabelText('5 / 5')).toBeTruthy();
  expect(heading()).toBe('All Reviews (23)');
  // Adds up the counts in the labels of the bars: "5 / 5: 12" gives 12 after the split. The five
  // together must make all 23 reviews.
  const counted = () =>
    [1, 2, 3, 4, 5]
      .map((star) => screen.getByLabelText(new RegExp(`^${star} / 5: `)).props.accessibilityLabel)
      .reduce((sum, label) => sum + Number(label.split(': ')[1]), 0);
  await waitFor(() => expect(counted()).toBe(23));
  expect(screen.getByText(/^₹3490 /)).toBeVisible();

  const list = screen.UNSAFE_getByType(FlatList);
  await waitFor(() => expect(list.props.data).toHaveLength(10));
  // Only the next request fails, so the second page of 10 arrives on RETRY and makes 20.
  shop.backend.faults.push({ match: '/commerce', status: 500, times: 1 });
  fireEvent(list, 'endReached');
  fireEvent.press(await screen.findByText('RETRY'));
  await waitFor(() => expect(list.props.data).toHaveLength(20));
  fireEvent.press(screen.getByLabelText(/^1 \/ 5: /));
  const [worst] = reviewsOf(wellKnown).filter(({ rating }) => rating === 1);
  expect(await screen.findByText(String(worst?.title))).toBeTruthy();
});

// Stars are expected to go up to the next whole one, 0.3 to 1 and 4.6 to 5, while 4.5 keeps its
// half. Null means that no stars are rendered.
test.each([
  [{ average_rating: '0.00', total_reviews: '0' }, null],
  [{ average_rating: '0.3', total_reviews: '1' }, '1 / 5'],
  [{ average_rating: '4.5', total_reviews: '2' }, '4.5 / 5'],
  [{ average_rating: '4.6', total_reviews: '2' }, '5 / 5'],
])('the summary of %j has the stars %p', (blockData, stars) => {
  renderBlock(ReviewSummary, { blockData });
  expect(screen.queryByLabelText(/\/ 5$/)?.props.accessibilityLabel ?? null).toBe(stars);
});

test('a review shows what it has, as it was written', () => {
  const pictures = ['a', 'b', 'c', 'd'].map((name) => ({ urls: { small: `https://x.example/${name}.png` } }));
  // The body must appear literally and not as 2, and four pictures have to yield "+3".
  const written = { rating: 4, body: '{{1 + 1}}', verified: 'confirmed-buyer', reviewer: { name: ' ira' } };
  const { unmount } = renderBlock(ReviewItem, { blockData: { ...written, pictures } });
  for (const text of ['{{1 + 1}}', 'Verified Buyer', '+3']) expect(screen.getByText(text)).toBeTruthy();
  unmount();
  renderBlock(ReviewItem, { blockData: { title: 'Soft', verified: 'nothing', pictures: pictures.slice(2) } });
  for (const text of ['Verified Buyer', '+3']) expect(screen.queryByText(text)).toBeNull();
});
