import type { AppStorage } from '@plovista/core/state/appStorage';
import type { ActionRecord, BlockRecord } from '@plovista/core/types';
import type { Route } from 'react-native-tab-view';

export interface TabRoute extends Route {
  title: string;
  icon?: string;
  innerBlocks: BlockRecord[];
}

/** A tab that comes as data, and what its action has besides. */
export interface TabEntry {
  title?: string;
  action?: ActionRecord;
}

interface TabsInput {
  innerBlocks: BlockRecord[];
  data: TabEntry[];
  dataAction: ActionRecord | undefined;
  /** The shopper, as the phone has kept him. */
  user: AppStorage['user'];
  translate: (text: string) => string;
}

function isFor({ attributes }: BlockRecord, user: TabsInput['user']): boolean {
  const { __visibility: isVisible } = attributes ?? {};
  return typeof isVisible === 'function' && isVisible(user) === true;
}

/** The tabs that the shopper sees: those blocks that say so, then those of the data. */
export function readTabs({ innerBlocks, data, dataAction, user, translate }: TabsInput): TabRoute[] {
  const ofBlocks = innerBlocks
    .filter((block) => isFor(block, user))
    .map(({ clientId, attributes, innerBlocks: content = [] }, index) => ({
      key: clientId ?? `block-${index}`,
      title: translate(String(attributes?.title ?? '')),
      icon: attributes?.icon as string | undefined,
      innerBlocks: content,
    }));
  const ofData = data.map(({ title = '', action }, index) => ({
    key: `data-${index}`,
    title,
    innerBlocks: [
      {
        name: 'plovista/actionBlock',
        attributes: {
          action: { ...dataAction, params: { ...dataAction?.params, ...action?.params } },
          // Its templates have been evaluated with the tabs' own.
          ___excludeParsing: ['action'],
        },
      },
    ],
  }));
  return [...ofBlocks, ...ofData];
}
