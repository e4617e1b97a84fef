import type { BlockRecord } from '@plovista/core/types';
import { View } from 'react-native';
import type { BlockViewProps } from '../../types';
import { BaseText } from '../../ui/BaseText';

const menuItems = {
  source: 'shopify',
  attributes: { mapping: { items: 'data' }, methodName: 'getNavigationMenu' },
  repeatable: 'Yes',
  repeatItem: 'DataSource',
};

/** Draws the block type that it names once, with all items of the shop's navigation menu. */
export function CoreMenuBlock({
  attributes,
  innerBlocks,
  BlockItem,
  BlocksView,
  currentAction,
  onAction,
}: BlockViewProps<{ menuBlock?: string }>) {
  const block: BlockRecord = {
    name: attributes.menuBlock ?? 'plovista/core-drawer-menu',
    clientId: 'menu-item',
    isValid: true,
    innerBlocks,
    attributes: { viewSingle: true, menuItems: '{{blockItem}}', dataSource: menuItems },
  };
  return (
    <BlockItem block={block} BlocksView={BlocksView} currentAction={currentAction} onAction={onAction} />
  );
}

/** Shows page authors what a menu block gets. */
export const SampleMenuItem = ({ attributes }: BlockViewProps) => (
  <View>
    <BaseText>{`Sample Menu ${JSON.stringify(attributes, null, 2)}`}</BaseText>
  </View>
);
