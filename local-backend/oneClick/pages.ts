/*
 * Builds the pages of the one-click checkout and the scripts that run in them. The sdk script
 * sends the form to ../orders and passes what happens to the listeners registered on
 * window.gokwikSdk. A refused order may bring a new summary and a new value for the hidden "shown"
 * field; both are put in place before the error appears, so the next attempt sends what the
 * shopper now sees. After a sale the form and the buttons that lead to other ways of paying are
 * removed, and only then is orderSuccess told.
 */
import { checkoutScript } from '@plovista/extensions/go-kwik-checkout/checkoutScript';
import { writeBridge } from '@plovista/ui/webview/writeBridge';
import type { Cart } from '../shopify/cart/cart';
import { destination } from '../shopify/cart/cart';
import { html, Markup } from '../shopify/checkout/html';
import { layout } from '../shopify/checkout/layout';
import { shownContent, summary } from '../shopify/checkout/pages';
import { addressLines } from '../shopify/customers/address';

/** In a browser the app can't run its scripts in a page of others, so the page brings them along. */
const bridge = `
if (parent !== window && !window.ReactNativeWebView) {
  window.ReactNativeWebView = { postMessage: (message) => parent.postMessage(message, '*') };
  ${writeBridge('web')}
  ${checkoutScript}
}`;

/** What the service's SDK does in its page: it tells whoever listens of what the shopper does there. */
const sdk = `
const listeners = {};
window.gokwikSdk = { on: (name, listener) => (listeners[name] ??= []).push(listener) };
const tell = (name, data) => (listeners[name] ?? []).forEach((listener) => listener(data));
const on = (id, press) => document.getElementById(id)?.addEventListener('click', press);

on('close', () => tell('modal_closed'));
on('bank', () => tell('openInBrowserTab', { url: new URL('../bank', location).href }));
on('own', () => document.dispatchEvent(new CustomEvent('gk-checkout-disable')));

const form = document.querySelector('form');
form?.querySelector('button').removeAttribute('disabled');
form?.addEventListener('submit', async (event) => {
  event.preventDefault();
  const [button, fault] = [form.querySelector('button'), form.querySelector('[role=alert]')];
  button.disabled = true;
  fault.textContent = '';
  try {
    const answer = await fetch('../orders', { method: 'POST', body: new URLSearchParams(new FormData(form)) });
    const report = await answer.json();
    if (report.summary) {
      document.querySelector('aside').outerHTML = report.summary;
      form.elements.shown.value = report.shown;
    }
    if (!answer.ok) throw new Error(report.error);
    form.replaceWith('Thank you! Your order is with our tailors.');
    for (const id of ['bank', 'own']) document.getElementById(id).remove();
    tell('orderSuccess', report);
  } catch (error) {
    fault.textContent = error.message;
    button.disabled = false;
  }
});

const receive = ({ data }) => {
  if (String(data).includes('hardwareBackPress')) tell('modal_closed');
};
document.addEventListener('message', receive);
window.addEventListener('message', receive);`;

/**
 * The sdk comes first, so that window.gokwikSdk exists when the bridge's script runs. Both must
 * stand after the form and the buttons, which the sdk looks up as soon as it runs; the aside may
 * follow them, since it is looked up only when an answer has arrived.
 */
const scripts = html`<script>${new Markup(sdk)}</script><script>${new Markup(bridge)}</script>`;

/**
 * The selector needs a written type attribute, so "Place order", which has none, keeps the look of
 * the layout.
 */
const style = html`<style>button[type=button] { margin-top: 12px; border: 1px solid var(--line); background: none; color: var(--ink) }</style>`;

/**
 * The sdk finds it by this id and tells modal_closed when it is pressed.
 */
const closeButton = html`<button id="close" type="button">Close</button>`;

/**
 * It has neither form nor buttons; the sdk still runs here because its lookups allow for missing
 * elements.
 */
export const waitingPage = layout('Checkout', html`<p class="quiet">One moment …</p>${scripts}`);

export const emptyPage = layout(
  'Checkout',
  html`<div><h1>Nothing to check out</h1><p>This bag is empty or has been forgotten.</p>${closeButton}${scripts}</div>`,
);

/**
 * Expects a cart with goods in it; the service sends emptyPage for others.
 */
export function checkoutPage(cart: Cart, shopUrl: string): string {
  const { buyer } = cart;
  const address = destination(cart);
  // The order button starts out disabled and the sdk enables it, so the form can't be sent by the
  // browser itself before the script is there to handle it. The cart's id and the shown content
  // travel with the form, because the service finds the cart by the one and is handed the other to
  // check the sale.
  const content = html`<div><form>
<h1>One click, and it is yours</h1>
<input type="hidden" name="cart" value="${cart.id}">
${shownContent(cart)}
<label>E-mail<input name="email" type="email" autocomplete="email" value="${buyer.email ?? buyer.customer?.email}" required></label>
${address && html`<h2>Delivery</h2><p>${addressLines(address, { withName: true }).map((line) => html`${line}<br>`)}</p>`}
<p role="alert"></p>
<p><small>This is the demo shop: nothing is charged and no details are asked for.</small></p>
<button disabled>Place order</button>
</form>
<button id="bank" type="button">Confirm my card with the bank</button>
<button id="own" type="button">Pay on Halvorn’s own page</button>
${closeButton}
${[style, scripts]}</div>
${summary(cart, shopUrl)}`;
  return layout('Checkout', content, true);
}

/** A payment page of others, which opens over the checkout. */
export const bankPage = layout(
  'Your bank',
  html`<div><h1>Is it you?</h1>
<a class="button" href="bank/dev-success">Yes, it is me</a>
<a class="button" href="bank/dev-failure">No</a></div>`,
);

/**
 * The same page answers both links of the bank page, since its route doesn't read the result.
 */
export const bankResultPage = layout('Your bank', html`<p>You are led back to the checkout.</p>`);
