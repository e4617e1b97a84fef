import { addFilter } from '@plovista/core/hooks/bus';
import { createElement } from 'react';
import { Offers } from '../home/Offers';
import { HeaderBackIcon } from '../icons/HeaderBackIcon';
import { backArrowXml } from '../icons/lineIcons';
import { HvnBottomTabBar } from './bars/HvnBottomTabBar';
import { registerToolBarIcons } from './toolbar/registerToolBarIcons';

/** Icons in the bars, the tab bar, the back arrow, and the offers above the pages. */
export function activateChrome(): void {
  registerToolBarIcons();
  addFilter('custom-top-block', 'theme-halvorn', () => Offers);
  addFilter('home-custom-bottom-tab', 'theme-halvorn', () => HvnBottomTabBar);
  addFilter('app-back-button-icon', 'back-icon', () => ({
    svgXml: backArrowXml,
    svgIcon: createElement(HeaderBackIcon),
  }));
  addFilter(
    'animated-header-background-color',
    'theme-halvorn',
    (color: string, { pageId }: { pageId?: string }) => (pageId === 'aRryZlhDJX' ? 'white' : color),
  );
}
