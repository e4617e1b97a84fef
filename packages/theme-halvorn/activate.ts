import { addFilter } from '@plovista/core/hooks/bus';
import type { UnknownRecord } from '@plovista/core/types';
import { loadArimo } from '@plovista/platform/fonts';
import { activateAnalytics } from './analytics/activateAnalytics';
import { activateBag } from './bag/activateBag';
import { setAppInstanceId } from './cache';
import { activateChrome } from './chrome/activateChrome';
import { activateOrders } from './orders/activateOrders';
import { activatePages } from './pages/activatePages';
import { activateProduct } from './product/activateProduct';
import { activateQueries } from './queries/activateQueries';
import { isStaging } from './retailer/environment';
import { setSettings } from './settings';
import { activateSizes } from './sizes/activateSizes';
import { activateToasts } from './toasts/activateToasts';
import { activateVisits } from './visits/activateVisits';

/** What the app asks its theme, and gets the same answer to every time. */
function answerAlike(): void {
  // The stored customer may have become a member elsewhere.
  addFilter('force-update-user-tags', 'user-tags', () => true);
  addFilter('ziveve-email-otp-verify', 'custom-otp', () => 'EnterEmailOtp');
  addFilter('ziveve-phone-otp-verify', 'custom-otp', () => 'EnterPhoneOtp');
  addFilter('open-product-in-swipe-navigation', 'hvn-open-product', () => true);
  // Once a colour is chosen, only its pictures show, and those that belong to none.
  addFilter('shopify-product-image-filter-options', 'custom-options', () => ({
    enabled: true,
    optionKey: 'Color',
    handlizeOptionKey: false,
    handlizeOptionValue: false,
    optionKeyMatchString: '{{optionValue}}',
    alwaysShowImageOptions: [],
  }));
  addFilter('shopify-hide-empty-filter-category', 'theme-halvorn', () => false);
}

/** Runs once, when the configuration names the theme and all plug-ins are active. */
export function activate({ settings }: { settings?: UnknownRecord }): void {
  setSettings(settings);
  void setAppInstanceId();
  loadArimo();
  activateBag();
  activateChrome();
  activateToasts();
  activateAnalytics();
  activatePages();
  activateQueries();
  activateOrders();
  activateSizes();
  activateProduct();
  activateVisits();

  addFilter('home-tab-page-id', 'theme-halvorn', () => (isStaging() ? 'tabhome' : 'tabhomenew'));
  answerAlike();
  addFilter('plovista-recently-viewed-product-scroller-pdp-styles', 'theme-halvorn', (styles) => ({
    childContainerStyle: styles?.childContainerStyle ?? {},
    wholeContainerStyle: { ...styles?.wholeContainerStyle, backgroundColor: '#F4F2EA' },
  }));
}
