import { openShop } from '../../testing/openShop';

const shop = openShop();
const { client } = shop;

interface Reviews {
  judgemeReviews: { current_page: number; reviews: { title: string; body: string; rating: number }[] };
}

it('takes a review in and lists it page by page', async () => {
  const productId = shop.records.products[0]?.id ?? '';
  const list = async (params: object, page?: number) => {
    const { data } = await client().getReviews({ productId, ...params }, { page });
    return (data.data as unknown as Reviews).judgemeReviews;
  };
  const summary = async () => (await client().getReviewSummary({ productId })).data.data?.judgemeReviewCount;
  const before = await summary();

  const body = 'Fits "well"}) { id }\nTwice.';
  const review = { product_id: productId, platform: 'ios', name: 'Ira', email: 'ira@halvorn.example' };
  const { data } = await client().addReview({ mutationData: { ...review, rating: 2, title: 'Good', body } });
  expect(data.data?.judgemeReviews).toBeTruthy();
  const { total_reviews: total } = before as { total_reviews: string };
  expect(await summary()).toMatchObject({ total_reviews: String(Number(total) + 1) });

  const { reviews } = await list({});
  expect(reviews[0]).toMatchObject({ title: 'Good', body });
  const second = await list({ limit: 2 }, 2);
  expect(second).toMatchObject({ current_page: 2, reviews: reviews.slice(2, 4) });
  expect((await list({ rating: 2 })).reviews.every(({ rating }) => rating === 2)).toBe(true);
});
