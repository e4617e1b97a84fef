import { HttpError } from '@plovista/platform/http';
import { createRandom } from '@plovista/shopify/testing/chance';
import { createHalvorn } from '../../../../local-backend/halvorn/service';
import { jsonOf } from '../../../../local-backend/http';
import { answer, type Request } from '../../../../local-backend/shopify/api';
import { meetStock } from '../../../../local-backend/shopify/cart/lines';
import { createShop } from '../../../../local-backend/shopify/createShop';
import type { OrderLine } from '../../../../local-backend/shopify/orders/order';
import { placeOrder } from '../../../../local-backend/shopify/orders/place';
import type { Send } from './phone';

const day = 86_400_000;

/** Of what has not sold out. */
export const plenty = 1_000_000;

/** What can happen at once does so without a pause, and what waits for a time has it in steps of this many milliseconds. */
const step = 100;

/** Lets everything happen that is to happen within this time. */
export async function pass(milliseconds: number): Promise<void> {
  const settle = () => new Promise<void>((resolve) => setImmediate(resolve));
  const end = Date.now() + milliseconds;
  await settle();
  while (Date.now() < end) {
    jest.advanceTimersByTime(Math.min(step, end - Date.now()));
    await settle();
  }
}

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** The demo shop with the retailer's backend, and a line to them that loses requests and answers. */
export function createWorld(seed: number) {
  const random = createRandom(seed);
  const shop = createShop();
  const retailer = createHalvorn(shop);
  /** The share of the requests of which something gets lost, and whether the phone may hear nothing of that. */
  const line = { losses: 0, isSilent: false };
  /** Requests of these names never get an answer. */
  const silent = new Set<string | undefined>();
  /** How many requests hang. */
  let hanging = 0;
  /** What has been asked for lately. */
  const requests: string[] = [];
  const origin = 'http://shop.example';
  /** The ids of carts that were sold. */
  const sold = new Set<string | undefined>();

  async function serve(url: URL, body: string, headers: Record<string, string>): Promise<unknown> {
    if (!url.pathname.startsWith('/halvorn'))
      return JSON.parse(JSON.stringify(await answer(JSON.parse(body) as Request, { shop, url: origin })));
    const call = {
      method: 'POST',
      path: url.pathname.replace('/halvorn', ''),
      query: url.searchParams,
      body,
    };
    return (await retailer({ ...call, headers, origin }))?.body;
  }

  /** The phone waits until it gives up. */
  async function hang(patience: number): Promise<never> {
    hanging += 1;
    await wait(patience);
    hanging -= 1;
    throw new HttpError('No answer', undefined, true);
  }

  /** The phone is told at once that a request or its answer was lost, or never hears of it. */
  const fail = (message: string, patience: number): Promise<never> =>
    line.isSilent && random.chance(0.5) ? hang(patience) : Promise.reject(new Error(message));

  const send: Send = async (address, content, headers, patience) => {
    const url = new URL(address);
    const body = JSON.stringify(content);
    const name = /^\w+ (\w+)/.exec(String(jsonOf({ body })?.query))?.[1] ?? url.pathname.split('/').at(-1);
    const fate = random.chance(line.losses) ? random.pick(['lost', 'answer lost']) : '';
    requests.push(`${name} ${fate}`.trim());
    if (silent.has(name)) return hang(patience);
    await wait(20 + random.upTo(300));
    if (fate === 'lost') return fail('The request was lost', patience);
    const answered = await serve(url, body, headers);
    await wait(20 + random.upTo(300));
    if (fate) return fail('The answer was lost', patience);
    return answered;
  };

  return {
    random,
    shop,
    line,
    silent,
    requests,
    sold,
    send,

    async withoutLosses(work: () => Promise<unknown>): Promise<void> {
      const { losses } = line;
      line.losses = 0;
      while (hanging > 0) await pass(1000);
      await work();
      line.losses = losses;
    },

    /** The shop has no more of a variant, or has it again. Tells which. */
    turnStock(id: string): boolean {
      const variant = shop.variant(id);
      if (variant) variant.stock = variant.stock > 0 ? 0 : plenty;
      return variant?.stock === 0;
    },

    /** Bags that nobody has changed for ten days are gone. Logins last. */
    forgetBags(): void {
      jest.setSystemTime(Date.now() + 11 * day);
      for (const [id, { updatedAt }] of shop.carts)
        if (Date.now() - Date.parse(updatedAt) > 10 * day) shop.carts.delete(id);
      for (const session of shop.sessions.values()) session.expiresAt = '2100-01-01T00:00:00Z';
    },

    /** Pays for what the page of a checkout sells. When that is late, the shop keeps the cart, and shows the order in a while. */
    pay(url: string, email = 'guest@else.example', isLate = false): readonly OrderLine[] {
      const cart = [...shop.carts.values()].find(({ token }) => url.includes(token));
      if (!cart) return [];
      meetStock(cart);
      cart.buyer.customer ??= shop.customers.find((customer) => customer.email === email) ?? null;
      sold.add(cart.id);
      const order = placeOrder(shop, cart, { email, isPaid: true });
      if (isLate) {
        const { customer } = order;
        order.customer = undefined;
        shop.carts.set(cart.id, cart);
        setTimeout(() => Object.assign(order, { customer }), random.upTo(60_000));
      }
      return order.lines;
    },
  };
}
