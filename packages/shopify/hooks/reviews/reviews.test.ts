/*
 * Covers reviews from reading to writing: how a review and a summary are described, how the
 * summary waits for its first rating, how a form is checked and sent, and how the list is paged
 * and filtered. The hooks run against answers that the tests script themselves, and the recorded
 * calls show which requests were made and with what.
 */
import { wordFor } from '@plovista/app/testing/actions';
import { renderHookOnPage } from '@plovista/app/testing/onPage';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import type { ActionRecord } from '@plovista/core/types';
import { act, renderHook } from '@testing-library/react-native';
import { answerMethods } from '../../testing/answerMethods';
import { checkReview } from './newReview';
import { describeReview, describeSummary } from './reviews';
import { useAddReview } from './useAddReview';
import { useReviewSummary } from './useReviewSummary';
import { useProductReviewSummary, useReviewsList } from './useReviewsList';

// Makes console.error do nothing, as one case below fails on purpose.
jest.spyOn(console, 'error').mockImplementation();

it('describes a review', () => {
  // An empty name gives empty addresses. The small one is dropped from imageUrls, while the huge
  // one keeps its place in largeImageUrls, so the two lists may differ in length.
  const picture = (name: string) => ({ urls: { small: name && `${name}-s`, huge: name && `${name}-h` } });
  const twoDaysAgo = new Date(Date.now() - 2 * 86_400_000).toISOString();
  const review = {
    body: 'Soft',
    pictures: [picture('a'), picture(''), picture('b')],
    created_at: twoDaysAgo,
  };
  expect(describeReview(review)).toMatchObject({
    body: 'Soft',
    imageUrls: ['a-s', 'b-s'],
    largeImageUrls: ['b-h', '', 'a-h'],
    created_at: '2 days ago',
    meta: { created_at: twoDaysAgo },
  });
  expect(describeReview({})).toMatchObject({ created_at: '', imageUrls: [] });
});

// '4.35' needs lodash's round: toFixed(1) alone would give 4.3, because the stored binary number
// lies just below 4.35. An empty text parses to NaN and comes back as it was.
it.each<[string | number | undefined, string | number | undefined]>([
  ['4', '4.0'],
  ['4.35', '4.4'],
  ['0', '0.0'],
  ['', ''],
  [4.333, 4.333],
])('writes the average %p as %p', (average_rating, expected) => {
  expect(describeSummary({ average_rating }).average_rating).toBe(expected);
});

it('waits for the first rating, once', () => {
  const onAction = jest.fn();
  const { result, rerender } = renderHook(useReviewSummary, {
    initialProps: { onAction, attributes: { productId: 'p1', blockItem: { average_rating: 0 } as object } },
  });
  expect(result.current).toMatchObject({ isLoading: true, ratings: [] });
  // Here the ratings are an object with number keys, yet they have to come out as a list, with
  // frequency renamed to count.
  const ratings = { 0: { rating: 5, percentage: 100, frequency: 3 } };
  rerender({ onAction, attributes: { productId: 'p1', blockItem: { average_rating: '5', ratings } } });
  expect(result.current).toMatchObject({
    isLoading: false,
    ratings: [{ rating: 5, percentage: 100, count: 3 }],
  });
  // Once a rating has been seen, a blockItem without one does not bring the loading state back.
  rerender({ onAction, attributes: { productId: 'p1', blockItem: {} } });
  expect(result.current.isLoading).toBe(false);
  result.current.onShowFullReview();
  expect(onAction).toHaveBeenCalledWith({
    action: 'OPEN_REVIEWS_LIST',
    params: { pageData: { productId: 'p1' } },
  });
});

const form = { name: '', email: 'mira@halvorn.example', rating: 5, title: '', body: '' };
const badRating = { rating: 'Please select a rating between 1 and 5' };

// A rating without leading digits ends the check before the other rules run, so the empty email in
// the third case goes unreported. '0' does parse, so there both errors appear. '4 and a half' is
// read as 4.
it.each<[object, object]>([
  [{}, {}],
  [{ rating: '4 and a half' }, {}],
  [{ rating: '', email: '' }, badRating],
  [{ rating: 6 }, badRating],
  [
    { rating: '0', email: 'mira' },
    { ...badRating, email: 'Please enter a valid email' },
  ],
  [{ email: '' }, { email: 'Please enter a valid email' }],
])('a review with %j: %j', async (fields, expected) => {
  expect(await checkReview({ ...form, ...fields })).toEqual(expected);
});

it('sends a review, and leaves its screen only when the service has taken it', async () => {
  await appStorageRestored;
  // The form copies the email at its first draw, so the user has to be stored before the hook is
  // rendered.
  appStorageApi().setState({ user: { email: form.email } });
  // Used up in turn: a refusal, an acceptance, then nothing, which makes the third request throw.
  const answers = [{ data: { errors: [{}] } }, { data: { data: { judgemeReviews: [{}] } } }];
  const calls = answerMethods({
    addReview() {
      const answer = answers.shift();
      if (!answer) throw new Error('offline');
      return answer;
    },
  });
  const done: unknown[] = [];
  const onAction = async (action: ActionRecord) => void done.push(wordFor(action));
  const { result } = renderHook(() => useAddReview({ onAction, blockData: { productId: 'p1' } }));
  const submit = async () => {
    let answer: unknown;
    await act(async () => {
      // Read from result.current at each call, since an older onSubmitReview would still hold the
      // form of an earlier draw.
      answer = await result.current.onSubmitReview();
    });
    return answer;
  };

  // The rating is still empty, so no request goes out; hence four submits but three calls.
  expect(await submit()).toBeUndefined();
  expect(result.current.validationErrors).toEqual(badRating);
  act(() => result.current.setRating('4.5'));
  await submit();
  expect(result.current.validationErrors).toEqual({});
  // splice(0) also empties the list, so the later check sees only the actions of the last two
  // submits.
  expect(done.splice(0)).toEqual(['Something went wrong']);
  await submit();
  expect(await submit()).toEqual({ data: { error: true } });
  expect(done).toEqual(['Review successfully submitted', 'leavePage', 'Something Went wrong']);
  expect(calls).toHaveLength(3);
  // '4.5' is cut to its leading digits and goes out as 4; it is not rounded.
  const review = { ...form, product_id: 'p1', platform: 'ios', rating: 4 };
  expect(calls[0]?.params).toEqual({ mutationData: review });
});

it('lists the reviews of a product to the last, and anew for another choice', async () => {
  // The null has to be dropped from the list. Both filled pages are shorter than the limit of 5
  // and still count as having a next one; it is the empty third page that ends the list.
  const pages = [[{ title: 'a' }, null], [{ title: 'b' }], []];
  const calls = answerMethods({
    // The first request carries no page, so it is taken as page 1.
    getReviews: ({ page = 1 }) => ({ data: { data: { judgemeReviews: { reviews: pages[page - 1] } } } }),
    getReviewSummary: () => ({ data: { data: { judgemeReviewCount: { total_reviews: 2 } } } }),
  });
  const useReviews = ({ productId }: { productId: string }) => ({
    ...useReviewsList({ productId, filters: { limit: 5 } }),
    ...useProductReviewSummary({ productId }),
  });
  const { result, rerender } = renderHookOnPage(useReviews, { initialProps: { productId: '' } });
  expect(result.current).toMatchObject({ reviews: [], isLoading: false });
  expect(calls).toEqual([]);

  await act(async () => rerender({ productId: 'p1' }));
  for (const expected of [true, true, false]) {
    expect(result.current.hasNextPage).toBe(expected);
    await act(async () => void (await result.current.fetchNextPage()));
  }
  expect(result.current).toMatchObject({
    reviews: [{ title: 'a' }, { title: 'b' }],
    Summary: { total_reviews: 2 },
  });

  // Emptied in place, because later requests are recorded in this same array.
  calls.length = 0;
  await act(async () => result.current.setRating(5));
  await act(async () => result.current.resetFilters());
  // setRating keeps the limit that came with the filters, whereas resetFilters drops it along with
  // the rating.
  expect(calls.map(({ params }) => params)).toEqual([
    { productId: 'p1', limit: 5, rating: 5 },
    { productId: 'p1', default: true },
  ]);
});
