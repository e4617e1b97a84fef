/*
 * Renders a product's reviews and the form to add one, both on top of `demoReviews`. `reviewCards`
 * gives bare markup that can be placed in another page, while `reviewList` and `reviewForm` wrap
 * theirs in the layout. A written review goes from the posted form to `demoReviews.add`, whose
 * fault, if there is one, is shown above a fresh form.
 */
import { demoReviews } from '../commerce/reviews';
import type { Call, Reply } from '../http';
import { html } from '../shopify/checkout/html';
import { layout } from '../shopify/checkout/layout';

/**
 * Needs a whole number from 0 to 5, since `repeat` throws on a negative count. A rating of 4 gives
 * ★★★★☆.
 */
const stars = (rating: number) => '★'.repeat(rating) + '☆'.repeat(5 - rating);

/** What shoppers say of a product, as markup for any page. */
export function reviewCards(productId: string, { origin }: Call) {
  const { reviews } = demoReviews.list({ productId, perPage: 100, currentPage: 1 }, origin);
  if (reviews.length === 0) return html`<p>Nobody has said anything yet.</p>`;
  return html`${reviews.map(
    ({ rating, title, body, reviewer }) =>
      html`<article><h2>${title}</h2><p aria-label="${rating} out of 5">${stars(rating)}</p><p>${body}</p><small>${reviewer.name}</small></article>`,
  )}`;
}

export const reviewList = (productId: string, call: Call): Reply => ({
  body: layout('Reviews', html`<div><h1>What others say</h1>${reviewCards(productId, call)}</div>`),
});

/**
 * The form has no `action`, so the browser posts it to the page's own address, query included.
 * That is how the product survives from GET to POST. Five stars come first and are thus
 * preselected.
 */
const form = (fault?: string) => html`<form method="post">
<h1>How do you like it?</h1>
${fault && html`<p class="fault" role="alert">${fault}</p>`}
<label>Stars<select name="rating">${[5, 4, 3, 2, 1].map((rating) => html`<option value="${rating}">${stars(rating)}</option>`)}</select></label>
<label>Your name<input name="name" autocomplete="name" required></label>
<label>In a few words<input name="title" required></label>
<label>In more words<input name="body" required></label>
<button>Send</button>
</form>`;

/** The page to write a review on, and what it leads to. */
export function reviewForm(productId: string, { method, body }: Call): Reply {
  if (method !== 'POST') return { body: layout('Add Review', form()) };
  // Form values arrive as strings, so the rating is taken out to be turned into a number.
  const { rating, ...written } = Object.fromEntries(new URLSearchParams(body));
  // `product_id` stands after the spread, so the product of the address wins over a posted field
  // of that name.
  const fault = demoReviews.add({ ...written, product_id: productId, rating: Number(rating) });
  return {
    body: layout('Add Review', fault ? form(fault) : html`<h1>Thank you. Others will read it soon.</h1>`),
  };
}
