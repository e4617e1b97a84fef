import type { BlockTable } from '@plovista/core/types';
import { KitTabs } from '@plovista/uikit/components/blocks/KitTabs';
import { CartCard } from '@plovista/uikit/components/cards/CartCard';
import { ActionPage } from './ActionPage';
import { blockViews } from './blockViews';
import { cardViews } from './cardViews';
import { controlViews } from './controlViews';
import { pageViews } from './pageViews';
import { postViews } from './postViews';
import { productViews } from './productViews';
import { templateViews } from './templateViews';

/** The views of the platform's older kit, each under its own name after "demo/kit/". */
export const kitBlocks: BlockTable = Object.fromEntries(
  Object.entries({
    ...controlViews,
    ...cardViews,
    ...blockViews,
    ...productViews,
    ...templateViews,
    ...postViews,
    ...pageViews,
  }).map(([name, view]) => [`demo/kit/${name}`, view]),
);

/** What the older pages `TabHome` and `cartPageV2` name, and no shop has. */
export const olderPageBlocks: BlockTable = {
  'plovista/tabs': () => KitTabs,
  'plovista/actionBlock': () => ActionPage,
  'plovista/CartCard': () => CartCard,
};
