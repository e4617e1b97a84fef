import { redact } from '@plovista/core/log/redact';
import type { ActionRecord } from '@plovista/core/types';
import { webSite } from '@plovista/platform/webSite';
import { readableAddress, regexCollection, regexProduct } from './address';

/** What the router knows of a link. */
export interface Link {
  /** The readable address, with the shop's redirects followed. */
  address: string;
  /** The path that the link itself had. */
  path: string;
  storeUrl?: string;
  isLoggedIn: boolean;
  /** The shop wants links to the account opened as web pages. */
  leavesAccountToWeb: boolean;
}

interface LinkRoute {
  fits: (link: Link) => boolean;
  /** Null when the link stands for nothing; nothing when others may still know what it stands for. */
  open: (link: Link) => ActionRecord | null | undefined;
}

const contains =
  (text: string) =>
  ({ address }: Link) =>
    address.includes(text);

/** Words that only begin like one of the shop's own lead elsewhere: "/collections/cartoon-prints" is no bag. */
const names = (word: string) => {
  const section = new RegExp(`/${word}(?![a-z-])`);
  return ({ address }: Link) => section.test(address);
};

const nothing = (): ActionRecord => ({ action: 'NO_ACTION' });

const activation = /^(\/[a-z-]+)?\/account\/activate\/[\w-]+\/[\w-]+\/?$/i;

/** Leads to a new password, for shoppers who can't log in. The web site may name a language first. */
export const leadsToPassword = ({ path }: Pick<Link, 'path'>): boolean =>
  /^(\/[a-z-]+)?\/account\/reset\//i.test(path) || activation.test(path);

function openPassword({ path, isLoggedIn }: Link): ActionRecord | null {
  if (activation.test(path)) {
    return isLoggedIn ? nothing() : { action: 'OPEN_WEBVIEW', url: `${webSite}${path}` };
  }
  const [, id, token] = /account\/reset\/(.+)\/([^/]+)/.exec(path) ?? [];
  if (!id) return null;
  return { action: isLoggedIn ? 'NO_ACTION' : 'OPEN_RESET_PASSWORD', params: { id, token } };
}

function openProduct({ address }: Link): ActionRecord | undefined {
  const productHandle = regexProduct.exec(address)?.[1];
  if (!productHandle) return undefined;
  const referrer = { name: 'deep-link', type: 'product', title: 'Deep Link', url: redact(address) };
  return {
    action: 'OPEN_PRODUCT',
    params: {
      runDataSourceByDefault: true,
      showLoadingTillData: true,
      productHandle,
      surface: 'deep-link',
      referrer,
    },
  };
}

/** "/cart/111:2,222:1" is a bag that somebody filled. */
const filledBag = /\/cart\/([\d:,]+)/;

export const fillsBag = (url: string): boolean => filledBag.test(readableAddress(url));

function openCart({ address }: Link): ActionRecord {
  const [, filling = ''] = filledBag.exec(address) ?? [];
  // The shop refuses a line without a piece, and all others with it.
  const lineItemsToAdd = [...filling.matchAll(/(\d+):(0*[1-9]\d*)/g)].map(([, id, quantity]) => ({
    variantId: `gid://shopify/ProductVariant/${id}`,
    quantity: Number(quantity),
  }));
  return { action: 'OPEN_CART', params: lineItemsToAdd.length > 0 ? { lineItemsToAdd } : {} };
}

function openCollection({ address }: Link): ActionRecord | undefined {
  const [, collectionHandle, tag] = regexCollection.exec(address) ?? [];
  if (!collectionHandle) return undefined;
  const filters = tag && [{ type: 'tag', value: tag }];
  return { action: 'OPEN_COLLECTION', params: { collectionHandle, ...(filters && { filters }) } };
}

const discountCode = ({ path }: Link) => /\/discount\/([^/]+)/.exec(path)?.[1];

/** "/discount/SAVE10?redirect=/collections/shirts" also says where the shopper shall spend it. */
function copyDiscount(link: Link): ActionRecord {
  const copy = { action: 'COPY_TO_CLIPBOARD', text: discountCode(link) };
  const [, path] = /[?&]redirect=(\/[^?&]*)/.exec(link.address) ?? [];
  const page = path && !discountCode({ ...link, path }) && routeLink({ ...link, address: path, path });
  return page ? { action: 'MULTIPLE_ACTIONS', params: { actions: [copy, page] } } : copy;
}

export const openAccount = (isLoggedIn: boolean): ActionRecord => ({
  action: isLoggedIn ? 'OPEN_MY_ACCOUNT' : 'OPEN_LOGIN_PAGE',
  params: {},
});

/** The first that fits decides, so the order counts: a product below a collection's path is a product. */
const linkRoutes: LinkRoute[] = [
  { fits: ({ address, storeUrl }) => address === storeUrl, open: nothing },
  { fits: ({ path }) => path === '/', open: nothing },
  { fits: leadsToPassword, open: openPassword },
  { fits: (link) => Boolean(discountCode(link)), open: copyDiscount },
  { fits: contains('/products/'), open: openProduct },
  { fits: names('cart'), open: openCart },
  { fits: contains('/collections/'), open: openCollection },
  {
    fits: contains('___plovista-developer___page'),
    open: () => ({ action: 'OPEN_PLOVISTA_DEVELOPER_PAGE' }),
  },
  {
    fits: (link) => names('account')(link) && !link.leavesAccountToWeb,
    open: ({ isLoggedIn }) => openAccount(isLoggedIn),
  },
  { fits: names('discount'), open: () => ({ action: 'GO_TO_HOME' }) },
];

/** The action that a link to the shop stands for. Null and nothing mean what they mean for a route. */
export const routeLink = (link: Link): ActionRecord | null | undefined =>
  linkRoutes.find(({ fits }) => fits(link))?.open(link);
