import { randomInt } from 'node:crypto';
import { issuePass } from '../shopify/customers/multipass';
import type { Shop } from '../shopify/shop';

interface SentCode {
  phone: string;
  code: string;
  attemptsLeft: number;
}

/** Signs customers in by a code that goes to their phone. */
export function createOneTimeCodes(shop: Shop) {
  const sent = new Map<string, SentCode>();
  const customerWith = (phone: unknown) => shop.customers.find((customer) => customer.phone === phone);

  return {
    /** No message leaves this machine, so the answer brings it along. */
    send({ phone }: Record<string, unknown>) {
      const customer = customerWith(phone);
      if (!customer?.phone) return { status: 404, error: 'No customer found.' };
      const otpId = shop.newKey('one-time code');
      const code = String(randomInt(1000, 10_000));
      sent.set(otpId, { phone: customer.phone, code, attemptsLeft: 3 });
      return { status: 200, data: { otpId, message: `${code} is your Halvorn code. Tell it to nobody.` } };
    },

    check({ phone, otpId, code }: Record<string, unknown>) {
      const entry = sent.get(String(otpId));
      const customer = entry && customerWith(entry.phone);
      if (!customer || entry.phone !== phone || entry.attemptsLeft === 0)
        return { status: 400, error: 'Ask for a new code.' };
      entry.attemptsLeft -= 1;
      if (entry.code !== code) return { status: 400, error: 'This is not the code that we sent.' };
      sent.delete(String(otpId));
      return { status: 200, data: { multipassToken: issuePass({ email: customer.email }) } };
    },
  };
}
