import { addFilter } from '@plovista/core/hooks/bus';
import { createElement } from 'react';
import { HeaderBackIcon } from '../icons/HeaderBackIcon';
import { backArrowXml } from '../icons/lineIcons';
import { HvnBottomTabBar } from './bars/HvnBottomTabBar';
import { registerToolBarIcons } from './toolbar/registerToolBarIcons';

/** Icons in the bars, the tab bar and the back arrow. */
export function activateChrome(): void {
  registerToolBarIcons();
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
