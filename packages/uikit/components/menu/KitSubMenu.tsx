import type { BlockViewProps } from '@plovista/app/types';
import { ScrollView } from 'react-native';
import { KitBreadcrumb } from './KitBreadcrumb';
import { SubMenuEntry } from './SubMenuEntry';
import { useMenuItems } from './useMenuItems';

/** A menu whose entries are the blocks that the page has in it. Those with entries of their own lead to them. */
export function KitSubMenu({ innerBlocks, onAction }: Pick<BlockViewProps, 'innerBlocks' | 'onAction'>) {
  const { items, breadCrumb, setCurrentItems, onPressBracumb, resetMenu } = useMenuItems({ innerBlocks });
  return (
    <ScrollView
      // Each level starts at its top, with its own lines.
      key={breadCrumb.length}
      contentContainerStyle={{ paddingTop: 20 }}
    >
      <KitBreadcrumb attributes={{ items: breadCrumb }} onPress={onPressBracumb} />
      {items.map((entry, index) => (
        <SubMenuEntry
          key={index}
          entry={entry}
          onAction={onAction}
          onOpen={(below) => setCurrentItems(entry, below)}
          onChosen={resetMenu}
        />
      ))}
    </ScrollView>
  );
}
