import { block } from '../build';
import type { Page } from '../page';

/** What the shopper has searched for, until he types something new. */
export const earlierSearches: Page = () => ({
  title: 'Earlier searches',
  blocks: [block('recent-search-wrapper', { __display: '{{!pageState.searchInputValue}}' })],
});
