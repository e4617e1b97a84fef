/*
 * Runs the two ways of writing a review, the page and the sheet, against a shop with a local
 * backend. The shared cases drive both through one table of openers, labels and signs of success;
 * the last two concern the sheet alone. Backend faults and held answers are set up before the
 * press they are meant for, and the recorded requests show how often a review really went out.
 */
import { renderBlock } from '@plovista/app/testing/page';
import { shortMessage } from '@plovista/app/ui/shortMessage';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { ProductReviewAdd } from './ProductReviewAdd';
import { ReviewPrompt } from './ReviewPrompt';

// A slow answer comes long after a button takes presses again.
jest.mock('../ui/GuardedTouchable', () => ({
  GuardedTouchable: jest.requireActual('@plovista/platform/touchable').Touchable,
}));
jest.spyOn(console, 'error').mockImplementation();

const shop = openShop();
/**
 * A function, so that the shop's records are read when a test asks and not when the module loads.
 */
const productId = () => shop.variantOf('navy-pique-polo').product.id;
/**
 * Fills in what a complete review needs, always with five stars. The label of the text field is a
 * parameter because the two forms name it differently.
 */
const write = (title: string, label: string, body: string) => {
  fireEvent.press(screen.getByRole('radio', { name: '5 / 5' }));
  fireEvent.changeText(screen.getByLabelText('Review Title'), title);
  fireEvent.changeText(screen.getByLabelText(label), body);
};
/** What the review service was sent. */
const sent = () => shop.backend.requests.filter(({ body }) => body.includes('mutation { judgemeReviews'));

const openPage = () => renderBlock(ProductReviewAdd, { blockData: { productId: productId() } });
const openSheet = () => {
  const id = productId();
  renderBlock(({ onAction }) => <ReviewPrompt productId={id} onAction={onAction} />);
  fireEvent.press(screen.getByText('Tell Us More'));
};

/**
 * The page shows success by going back, the sheet by its thanks, hence two different checks.
 */
const hasLeft = () => shop.dispatched.some(({ action }) => action === 'GO_BACK');
const isThanked = () => screen.queryByText('Review Submitted Successfully') !== null;

describe.each([
  ['the page', openPage, 'Submit review', 'Review', hasLeft],
  ['the sheet', openSheet, 'Submit', 'Details', isThanked],
])('%s', (_, open, button, label, isDone) => {
  // Nobody is logged in in either case. The blank title still gets its own message, because
  // completeness is checked before the login.
  test.each([
    ['a title of blanks', '  ', 'Please fill all details.'],
    ['nobody logged in', 'Soft', 'Please login to add review'],
  ])('takes no review with %s', (_fault, title, message) => {
    open();
    write(title, label, 'It is.');
    fireEvent.press(screen.getByText(button));
    expect(shop.messages()).toEqual([message]);
    expect(sent()).toEqual([]);
  });

  // The form has to pick up the name and email at login without losing what was already written.
  test('takes the review of a guest who logs in while writing', async () => {
    open();
    write('Soft', label, 'It is.');
    await act(async () => void (await shop.login()));
    fireEvent.press(screen.getByText(button));
    await waitFor(() => expect(isDone()).toBe(true));
  });

  test('sends a review once, however long the answer takes, and keeps one that did not arrive', async () => {
    await shop.login();
    open();
    write('Soft', label, 'It is.');
    shop.backend.faults.push({ match: '/commerce', status: 500, times: 1 });
    fireEvent.press(screen.getByText(button));
    await waitFor(() => expect(shop.messages()).toEqual(['Something Went wrong']));
    expect(screen.getByDisplayValue('Soft')).toBeTruthy();

    // A message is put up by hand so that the null below proves that a new sending takes it down.
    shortMessage.show({ text: 'Something Went wrong' });
    const answer = shop.holdBack('/commerce', 'mutation');
    fireEvent.press(screen.getByLabelText(button));
    // Two includes the failed request. The next press comes while the answer is held back and must
    // not make it three.
    await waitFor(() => expect(sent()).toHaveLength(2));
    expect(shortMessage.get()).toBeNull();
    fireEvent.press(screen.getByLabelText(button));
    answer();
    await waitFor(() => expect(isDone()).toBe(true));
    expect(sent()).toHaveLength(2);
  });
});

test('a review that has arrived is not sent again, though its answer got lost', async () => {
  await shop.login();
  openSheet();
  write('Soft', 'Details', 'It is.');
  // The review reaches the backend but its answer does not come back, so the second press has to
  // succeed without another mutation.
  shop.loseAnswers();
  fireEvent.press(screen.getByText('Submit'));
  await waitFor(() => expect(shop.messages()).toEqual(['Something Went wrong']));
  fireEvent.press(screen.getByText('Submit'));
  await waitFor(() => expect(isThanked()).toBe(true));
  expect(sent()).toHaveLength(1);
});

test('a late answer leaves the review alone that is being written by then', async () => {
  await shop.login();
  openSheet();
  write('Soft', 'Details', 'It is.');
  const answer = shop.holdBack('/commerce');
  fireEvent.press(screen.getByText('Submit'));
  await waitFor(() => expect(sent()).toHaveLength(1));
  // The sheet is closed while its first review is still awaiting an answer. The fallback to the
  // root is there because at(-1) may be undefined for the type checker.
  fireEvent.press(screen.getAllByLabelText('Close').at(-1) ?? screen.root);
  fireEvent.press(screen.getByText('Tell Us More'));
  write('Softer', 'Details', 'Now.');
  answer();
  await waitFor(() => expect(shop.messages()).toEqual(['Review successfully submitted']));
  expect(screen.getByDisplayValue('Softer')).toBeTruthy();
});
