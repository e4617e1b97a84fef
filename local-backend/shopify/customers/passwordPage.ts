/*
 * Shows the form for choosing a password and, when it is posted, hands the number and token from
 * the route to `setPassword`.
 */
import type { Call, Reply } from '../../http';
import { html } from '../checkout/html';
import { layout } from '../checkout/layout';
import { notePage } from '../checkout/pages';
import type { Shop } from '../shop';
import { setPassword } from './links';

/**
 * The form has no action, so the browser posts it back to the address it came from, with the same
 * number and token.
 */
const form = (fault?: string) =>
  layout(
    'Choose a password',
    html`<form method="post">
<h1>Choose a password</h1>
${fault && html`<p class="fault" role="alert">${fault}</p>`}
<label>Password<input name="password" type="password" autocomplete="new-password" required></label>
<button>Save password</button>
</form>`,
  );

/** Where the letter leads that asks an invited customer for a first password. */
export function passwordPage(shop: Shop, { number, token }: Record<string, string>, call: Call): Reply {
  if (call.method !== 'POST') return { body: form() };
  const password = new URLSearchParams(call.body).get('password') ?? '';
  // Only the first fault is shown, above a fresh form.
  const [fault] = setPassword(shop, number, token, password).customerUserErrors;
  return {
    body: fault ? form(fault.message) : notePage('Welcome', 'You can log in with your new password now.'),
  };
}
