/*
 * Stands in for small services around a product: payment in parts, a picture feed, back-in-stock
 * notices and appointments. The replies are fixed or built from the request alone, and nothing is
 * stored between calls. The help and booking pages are HTML in the shared checkout layout; the
 * others answer with data.
 */
import { jsonOf, type RouteTable, routes } from './http';
import { deskAt } from './plovista/page';
import { html, Markup } from './shopify/checkout/html';
import { layout } from './shopify/checkout/layout';

/** Splits prices into four payments. */
export const sezzle = routes({
  'GET /v2/config/:merchant': () => ({
    body: {
      isDynamicModal: true,
      priceLimit: 5000,
      maxPrice: 8000,
      promotion: { text: 'The first payment is on us this week.' },
    },
  }),
});

/**
 * Whatever article is asked for, the same page comes back.
 */
export const sezzleHelp = routes({
  'GET /support/solutions/:article': () => ({
    body: layout('Help', html`<h1>Four payments, and nothing on top.</h1>`),
  }),
});

/**
 * Each name does three jobs in the feed: it is the post's id, the name of its picture and the end
 * of its link. A new entry therefore needs a picture of the same name.
 */
const posts = ['atelier', 'tools', 'shirt', 'jacket'] as const;

export const instafeed = routes({
  'GET /feed/v4': (_, { origin, query }) => ({
    body: {
      data: posts.map((name) => ({
        id: name,
        image: deskAt(origin).picture(name, { width: 600, height: 600 }).url,
        link: `https://${query.get('account')}/posts/${name}`,
      })),
    },
  }),
});

/** Tells shoppers when something is back. */
export const ordersify = routes({
  'POST /proxy/notification'(_, call) {
    // An empty string or a zero counts as missing, and so does a body that yields nothing; these
    // get the 422.
    const { email, product_id, variant_id } = jsonOf(call) ?? {};
    return email && product_id && variant_id
      ? { body: { success: true } }
      : { status: 422, body: { error: 'Who wants to hear of what?' } };
  },
});

/**
 * Stops the browser from sending the form and posts its fields as one JSON string, to the app's
 * web view or else to the parent window. The field names become the keys as they stand, as in
 * `{"properties[Date]":"8 January"}`, so renaming an input changes the message.
 */
const sendBooking = new Markup(`
  const app = window.ReactNativeWebView || { postMessage: (message) => parent.postMessage(message, '*') };
  document.querySelector('form').onsubmit = (event) => {
    event.preventDefault();
    app.postMessage(JSON.stringify(Object.fromEntries(new FormData(event.target))));
  };
`);

/** The app platform's page around a service that keeps appointments. */
export const bookingPage: RouteTable = {
  'GET /shopify/sesami/': () => ({
    body: layout(
      'Appointment',
      html`<form>
<h1>When shall we meet?</h1>
<label>Day<input name="properties[Date]" value="8 January" required></label>
<label>Time<select name="properties[Time]"><option>10:30</option><option>15:00</option></select></label>
<label>Anything we should know?<input name="properties[Note]"></label>
<button>Book</button>
</form>
<script>${sendBooking}</script>`,
    ),
  }),
};
