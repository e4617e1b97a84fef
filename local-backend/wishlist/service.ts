import { createHash } from 'node:crypto';
import values from '../../shop.json';
import { type Call, type Reply, routes, type Service } from '../http';
import { shop as demoShop } from '../shopify/service';
import type { Shop } from '../shopify/shop';

/** A product on a list: the numbers of its variant and of itself, and its picture. */
interface Item {
  epi?: string;
  empi: string;
  du?: string;
}

const { storeId, key } = values.wishlist;
const storeKey = `Basic ${Buffer.from(`${storeId}:${key}`).toString('base64')}`;

/** The same for the same shopper also after a restart of this backend, which phones outlive. */
const idOf = (kind: string, owner: string) =>
  createHash('sha256').update(`${kind} ${owner} ${key}`).digest('hex').slice(0, 32);

/** Keeps one list for each customer, whom an e-mail address tells, and for each phone. */
export function createWishlists(shop: Shop): Service {
  const lists = new Map<string, Item[]>();
  const letters: { to: string; from: string; products: string[] }[] = [];

  const titleOf = ({ empi }: Item) => shop.products.find(({ id }) => id.endsWith(`/${empi}`))?.title;

  const isStores = ({ query, body }: Call) => {
    const form = new URLSearchParams(body);
    const isRegistered = form.get('sessionid') === idOf('session', form.get('regid') ?? '');
    return query.get('pid') === storeId && isRegistered;
  };

  /** A request that concerns a list, for whoever has its three ids. */
  const onList =
    (answer: (items: Item[], form: URLSearchParams, lid: string) => Reply) =>
    (_: unknown, call: Call): Reply => {
      const form = new URLSearchParams(call.body);
      const lid = form.get('lid') ?? '';
      if (!isStores(call) || lid !== idOf('list', form.get('regid') ?? '')) return { status: 403 };
      return answer(lists.get(lid) ?? [], form, lid);
    };

  return routes({
    'POST /storeadmin/v3/user/generate-regid'(_, { headers, body }) {
      const form = new URLSearchParams(body);
      const owner = form.get('useremail')?.toLowerCase() || form.get('uuid');
      if (headers.authorization !== storeKey) return { status: 401 };
      if (!owner) return { status: 400, body: { error: 'Whose list?' } };
      const regid = idOf('shopper', owner);
      return { body: { regid, sessionid: idOf('session', regid) } };
    },
    'POST /api/v3/lists/create'(_, call) {
      if (!isStores(call)) return { status: 403 };
      const form = new URLSearchParams(call.body);
      return { body: { lid: idOf('list', form.get('regid') ?? ''), lname: form.get('lname') } };
    },
    'POST /api/v3/lists/fetch-user-list': onList((listcontents) => ({ body: { data: { listcontents } } })),
    'POST /api/v3/lists/update-ctx': onList((items, form, lid) => {
      const [change, other] = ['a', 'd'].map((name): Item[] => JSON.parse(form.get(name) ?? '[]'));
      const isListed = ({ empi }: Item) => items.some((item) => item.empi === empi);
      const a = (change ?? []).filter((item) => titleOf(item) && !isListed(item));
      const d = (other ?? []).filter(isListed);
      const rest = items.filter(({ empi }) => !d.some((item) => item.empi === empi));
      lists.set(lid, [...rest, ...a]);
      return { body: { a, d } };
    }),
    'POST /api/v3/lists/emailList': onList((items, form) => {
      const to = form.get('toemail') ?? '';
      letters.unshift({
        to,
        from: form.get('fromname') ?? '',
        products: items.flatMap((item) => titleOf(item) ?? []),
      });
      return { body: { msg: `Your wishlist is on its way to ${to}` } };
    }),
    'POST /api/v3/lists/delete-list': onList((_items, _form, lid) => {
      lists.delete(lid);
      return { body: { lid } };
    }),
    'GET /letters': () => ({ body: letters }),
  });
}

export const wishlist = createWishlists(demoShop);
