import { openShop } from '../../testing/openShop';
import { isAccepted, sendReview } from './newReview';

const shop = openShop();

test.each(['Ada', ''])('a review by "%s" that has arrived is not sent again', async (name) => {
  const { id } = shop.variantOf('navy-pique-polo').product;
  const review = { name, email: '', rating: 4, title: 'Soft', body: '' };
  shop.loseAnswers();
  await expect(sendReview(id, review)).rejects.toThrow();
  expect(isAccepted(await sendReview(id, review))).toBe(true);
  const sent = shop.backend.requests.filter(({ body }) => body.includes('mutation { judgemeReviews'));
  expect(sent).toHaveLength(1);
});
