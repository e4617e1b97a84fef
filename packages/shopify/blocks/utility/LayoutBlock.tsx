import type { PageAttributes } from '@plovista/app/page/pageAttributes';
import type { BlockViewProps } from '@plovista/app/types';
import { Layout } from '@plovista/ui/layout/Layout';
import type { ViewStyle } from 'react-native';

/** A container for a group of blocks, which stand one below the other unless the attributes say otherwise. */
export function LayoutBlock({
  attributes,
  innerBlocks,
  BlocksView,
  onAction,
  currentAction,
  handleScroll,
}: BlockViewProps<PageAttributes & { style?: ViewStyle }>) {
  return (
    <Layout style={attributes.style}>
      {BlocksView && (
        <BlocksView
          inAppPage={{ blocks: innerBlocks, attributes: { renderType: 'normal', ...attributes } }}
          onAction={onAction}
          currentAction={currentAction}
          handleScroll={handleScroll}
        />
      )}
    </Layout>
  );
}
