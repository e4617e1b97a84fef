import { randomInt } from 'node:crypto';
import values from '../../shop.json';
import { jsonOf, type Reply, routes, type Service } from '../http';
import { change, faultsOf, openAccount } from '../shopify/customers/account';
import type { Customer } from '../shopify/customers/customer';
import { issuePass } from '../shopify/customers/multipass';
import { shop as demoShop } from '../shopify/service';
import type { Shop } from '../shopify/shop';
import { isFromTheApp } from './requestToken';

type Kind = 'phone' | 'email';
type Request = Record<string, unknown>;

/** A code that was sent, and what has become of it. */
interface Session {
  kind: Kind;
  /** The phone number or e-mail address that it went to. */
  address: string;
  /** Gone once it was used. */
  code?: string;
  attemptsLeft: number;
  /** Whose details may be changed, since the code was right. */
  isProved: boolean;
}

const addressForms: Record<Kind, RegExp> = { phone: /^\+\d{8,15}$/, email: /^[^\s@]+@[^\s@]+\.[^\s@]+$/ };

const text = (value: unknown) => (typeof value === 'string' ? value.trim() : '');

/** People group the digits, and leave out the code of the country that they are in. */
function phoneNumber(typed: string): string {
  const number = typed.replace(/[\s()-]/g, '');
  return number === '' || number.startsWith('+') ? number : `+91${number}`;
}

const refusal = (message: string) => ({ status: 400, error: message, message });

/** Logs in by a code that goes to a phone or an e-mail address, and opens accounts for those who are new. */
export function createOtpService(shop: Shop): Service {
  const sessions = new Map<string, Session>();
  const sent: { to: string; code: string; at: string }[] = [];

  const ownerOf = ({ kind, address }: Session) =>
    shop.customers.find((customer) => customer[kind] === address);

  const letIn = (session: Session, { email, firstName, lastName, phone }: Customer) => ({
    status: 200,
    data: {
      first_name: firstName,
      last_name: lastName,
      email,
      phone,
      // Someone whom the shop can't write to has to complete the account first.
      multipass_url: email && `https://${values.storeDomain}/account/login/multipass/${issuePass({ email })}`,
      [session.kind]: session.address,
    },
  });

  const send = ({ username, type }: Request) => {
    const kind = type === 'phone' ? 'phone' : 'email';
    const address = text(username).toLowerCase();
    if (!addressForms[kind].test(address)) return refusal('No code can be sent there.');
    const otpId = shop.newKey('one-time code');
    const code = String(randomInt(100_000, 1_000_000));
    sessions.set(otpId, { kind, address, code, attemptsLeft: 5, isProved: false });
    sent.unshift({ to: address, code, at: new Date().toISOString() });
    return { status: 200, data: { otpId } };
  };

  const check = ({ username, otp, otp_id }: Request) => {
    const session = sessions.get(text(otp_id));
    const isSent =
      session?.code && session.attemptsLeft > 0 && session.address === text(username).toLowerCase();
    if (!isSent) return refusal('Ask for a new code.');
    session.attemptsLeft -= 1;
    if (session.code !== text(otp)) return refusal('This is not the code that we sent.');
    session.code = undefined;
    session.isProved = true;
    const customer = ownerOf(session);
    return customer ? letIn(session, customer) : { status: 200, data: { [session.kind]: session.address } };
  };

  /** The same details may come twice. What the code has proved stays as it is. */
  const update = ({ otp_id, email, phone_no, first_name, last_name, ...request }: Request) => {
    const session = sessions.get(text(otp_id));
    if (!session?.isProved) return refusal('Ask for a new code.');
    const details = {
      email: text(email),
      phone: phoneNumber(text(phone_no)),
      firstName: text(first_name),
      lastName: text(last_name),
      acceptsMarketing: request.accept_email_marketing === true,
      [session.kind]: session.address,
    };
    const own = ownerOf(session);
    const [fault] = faultsOf(shop, details, 'customer', own);
    if (fault) return refusal(fault.message);
    if (own) change(own, details);
    return letIn(session, own ?? openAccount(shop, details));
  };

  const operations: Record<string, (request: Request) => object> = {
    sendOTP: send,
    resendOTP: send,
    verifyOTP: check,
    updateEmail: update,
  };

  return routes({
    'POST /zavoderivuzare/v6/otp'(_, call): Reply {
      const { authorization, shop_name, action } = call.headers;
      if (shop_name !== values.storeDomain || !isFromTheApp(authorization)) return { status: 401 };
      const operation = Object.hasOwn(operations, String(action)) ? operations[String(action)] : undefined;
      return operation ? { body: operation(jsonOf(call) ?? {}) } : { status: 404 };
    },
    'GET /codes': () => ({ body: sent }),
  });
}

export const otp = createOtpService(demoShop);
