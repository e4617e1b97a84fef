import { type Call, jsonOf, type Reply } from '../http';
import { readIdToken } from '../idToken';
import { issuePass } from '../shopify/customers/multipass';

/** Lets in whom Firebase has signed in by an e-mail address. Without an account, they get one at the shop. */
export function exchangeSignIn(call: Call): Reply {
  const { jwtToken, emailId } = jsonOf(call) ?? {};
  const { email } = readIdToken(jwtToken) ?? {};
  const isTheirs = emailId === undefined || emailId === email;
  if (!email || !isTheirs) return { status: 401, body: { error: 'This sign-in does not prove who it is.' } };
  return { body: { token: issuePass({ email }) } };
}
