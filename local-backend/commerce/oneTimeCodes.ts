import { randomInt } from 'node:crypto';
import { issuePass } from '../shopify/customers/multipass';
import type { Shop } from '../shopify/shop';

interface SentCode {
  /** The phone number or e-mail address that it went to. */
  address: string;
  code: string;
  attemptsLeft: number;
}

const addressOf = ({ phone, email }: Record<string, unknown>) => String(phone ?? email).toLowerCase();

/** Signs customers in by a code that goes to their phone or their e-mail address. */
export function createOneTimeCodes(shop: Shop) {
  const sent = new Map<string, SentCode>();
  const customerAt = (address: string) =>
    shop.customers.find(({ phone, email }) => phone === address || email === address);

  return {
    /** No message leaves this machine, so the answer brings it along. */
    send(request: Record<string, unknown>) {
      const address = addressOf(request);
      if (!customerAt(address)) return { status: 404, error: 'No customer found.' };
      const otpId = shop.newKey('one-time code');
      const code = String(randomInt(1000, 10_000));
      sent.set(otpId, { address, code, attemptsLeft: 3 });
      return { status: 200, data: { otpId, message: `${code} is your Halvorn code. Tell it to nobody.` } };
    },

    check({ otpId, code, ...request }: Record<string, unknown>) {
      const entry = sent.get(String(otpId));
      const customer = entry && customerAt(entry.address);
      if (!customer || entry.address !== addressOf(request) || entry.attemptsLeft === 0)
        return { status: 400, error: 'Ask for a new code.' };
      entry.attemptsLeft -= 1;
      if (entry.code !== code) return { status: 400, error: 'This is not the code that we sent.' };
      sent.delete(String(otpId));
      return { status: 200, data: { multipassToken: issuePass({ email: customer.email }) } };
    },
  };
}
