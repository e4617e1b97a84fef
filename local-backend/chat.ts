import { shop } from '@plovista/platform/shop';
import { routes } from './http';
import { notePage } from './shopify/checkout/pages';

/** The shop's own link to a chat, as it leads here. */
export const chatLinkAt = (origin: string): string =>
  shop.contact.chatLink.replace(/^[^?]*/, () => `${origin}/chat`);

/** Where a chat with the retailer opens, with the first message written already. */
export const chat = routes({
  'GET /': (_, { query }) => ({
    body: notePage('Write to us', query.get('text') ?? '', 'In the demo shop nobody reads along.'),
  }),
});
