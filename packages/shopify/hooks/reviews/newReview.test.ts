/*
 * Checks what happens to a review whose first sending failed: it is sent again only if the shop
 * does not list it yet. Each test lets one sending fail and then repeats it with the same review.
 */
import { openShop } from '../../testing/openShop';
import { isAccepted, sendReview } from './newReview';

const shop = openShop();

// With an empty name the lookup ignores the reviewer's name, so title and body have to match.
test.each(['Ada', ''])('a review by "%s" that has arrived is not sent again', async (name) => {
  const { id } = shop.variantOf('navy-pique-polo').product;
  const review = { name, email: '', rating: 4, title: 'Soft', body: '' };
  shop.loseAnswers();
  await expect(sendReview(id, review)).rejects.toThrow();
  expect(isAccepted(await sendReview(id, review))).toBe(true);
  const sent = shop.backend.requests.filter(({ body }) => body.includes('mutation { judgemeReviews'));
  expect(sent).toHaveLength(1);
});

test('a review is sent again past others of its author that have no text', async () => {
  const { id } = shop.variantOf('navy-pique-polo').product;
  const review = { name: 'Ada', email: '', rating: 4, title: 'Soft', body: '' };
  shop.backend.faults.push({ match: '', status: 503, times: 1 });
  await expect(sendReview(id, review)).rejects.toThrow();
  // Name and empty body match this review, as null counts as empty; only the title "Soft" differs.
  const wordless = { title: null, body: null, rating: 4, reviewer: { name: 'Ada' }, pictures: [] };
  const body = { data: { judgemeReviews: { reviews: [wordless] } } };
  shop.backend.faults.push({ match: '', sent: 'perPage', status: 200, body, times: 1 });
  expect(isAccepted(await sendReview(id, review))).toBe(true);
});
