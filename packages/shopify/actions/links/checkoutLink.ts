import { shop } from '@plovista/platform/shop';
import { isOrderCompleted, isThankYouPage } from '../../data/cart/cartSettings';
import { isAtShop, isShopPage } from '../checkout/isAtShop';
import { readableAddress } from './address';

const checkoutPath = /^(\/[\w-]+)?\/checkouts\/./;

/**
 * The address of a checkout that a link leads back to, from a bank's app, say, or from a mail; nothing for any other. It is
 * written as browsers read it, so that the phone finds no other host in it. A page that thanks is no checkout any more.
 */
export function findCheckout(link: unknown): string | undefined {
  try {
    const { href, pathname } = new URL(String(link));
    const names = [href, href.replace('//www.', '//')];
    const isOurs = names.some((name) => isShopPage(name) || isAtShop(name, `https://${shop.webDomain}`));
    const page = readableAddress(href);
    const isOver = isOrderCompleted(page) || isThankYouPage(page);
    return isOurs && checkoutPath.test(pathname) && !isOver ? href : undefined;
  } catch {
    return undefined;
  }
}
