import { serviceUrl } from '@plovista/platform/endpoints';
import { somethingWentWrong } from '@plovista/shopify/data/format/failureText';

/** Fills the empty page that it runs in with what others say of a product. It runs again in pages that this leads to. */
export function reviewScript(shop: string, productId: string): string {
  const query = new URLSearchParams({ user: shop, slug: 'all-reviews-0', page: '1', productId });
  const url = `${serviceUrl('reviews')}/widget/productReview?${query}`;
  return `
(function () {
  if (location.href.indexOf('http') >= 0) return;
  fetch(${JSON.stringify(url)}, { mode: 'cors' })
    .then(function (response) {
      if (!response.ok) throw new Error(response.status);
      return response.json();
    })
    .then(function (answer) {
      document.body.innerHTML = answer.html;
    })
    .catch(function () {
      document.body.textContent = ${JSON.stringify(somethingWentWrong)};
    });
})();
true;
`;
}
