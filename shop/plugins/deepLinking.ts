/*
 * Maps addresses of the shop's web site to the actions that the app runs in their place. Each rule
 * joins a path to the site's address and carries an action record built by the helpers in
 * `actions.ts`, with ids from `shop.json` or written out here. The order of the list matters, so a
 * rule added for a path that is already listed has to stand above the other to take effect.
 */
import type { ExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import shop from '../../shop.json';
import { openBlog, openCollection, openLogin, openPage, openProduct, openUrl } from '../actions';
import { unread } from './unread';

const website = `https://${shop.webDomain}`;

/**
 * The path is appended as it is, so it must begin with a slash. The type of `openUrl`'s result
 * fits the other openers too, because they all return what `settingsAction` makes.
 */
const redirect = (path: string, action: ReturnType<typeof openUrl>) => ({
  url: website + path,
  exact_match: false,
  disable_in_webview: false,
  plovista_action: action,
});

/**
 * Four collection paths lead to this one action, so a new id or title is changed here once.
 */
const allShirts = openCollection(shop.catalogue.allShirts, 'All Shirts');

/** Pages of the shop's web site that open as screens of the app. The first rule that fits wins. */
export const deepLinking = {
  redirect_urls: [
    redirect('/pages/book-a-stylist', openPage('1KNL3ppuN2', 'Stylist')),
    redirect('/pages/contactus', openPage('Z29QRa3Sx6', 'Contact us')),
    redirect('/account/login', openLogin()),
    redirect('/blogs/the-halvorn-post', openBlog(shop.catalogue.journal, 'The Halvorn Post')),
    redirect('/blogs/the-halvorn-post', openUrl(`${website}/blogs/the-halvorn-post`)),
    redirect('/collections/ready-made-shirts', allShirts),
    redirect('/collections/all-shirts-ready-to-wear', allShirts),
    redirect('/collections/hvn-all-shirts', allShirts),
    redirect('/collections/all-shirts-collection', allShirts),
    redirect(
      '/pages/stores',
      openPage('OurStore', 'OurStore', { url: `${website}/pages/stores?webview=staticPage` }),
    ),
    redirect('/pages/travelling-stylist', openProduct(shop.catalogue.homeVisit, 'Home Visit')),
    redirect('/pages/about-us', openPage('AboutUs')),
    redirect('/pages/vesko', openPage('Vesko')),
    redirect('/pages/the-gentlemans-cut', openPage('TheGentleManCut')),
  ],
  activate_shopify_redirects: '1',
  ...unread({
    ios_links_custom_schema: [shop.linkScheme],
    android_links_custom_schema: [shop.linkScheme],
    ios_enable_dynamic_links: '1',
    android_enable_dynamic_links: '1',
    ios_dynamic_links_custom_domains: [`applinks:${shop.webDomain}`, `applinks:www.${shop.webDomain}`],
    android_dynamic_links_custom_domains: [website],
  }),
} satisfies ExtensionSettings['deep-linking'];
