import { actionOnPressHelper } from '@plovista/app/blocks/actionOnPress';
import type { OnAction } from '@plovista/app/types';
import { readBlocks } from '@plovista/core/pages/readPage';
import type { BlockRecord } from '@plovista/core/types';
import { animateNextLayout } from '@plovista/platform/layoutAnimation';
import type { ActionBarAttributes } from '@plovista/ui/rows/ActionBar';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KitMenuItem } from './KitMenuItem';

interface SubMenuEntryProps {
  entry: BlockRecord;
  onAction?: OnAction;
  /** Goes one level down, to the entries below this one. */
  onOpen: (below: BlockRecord[]) => void;
  /** The menu has led somewhere. */
  onChosen: () => void;
}

interface EntryAttributes extends ActionBarAttributes {
  /** Its entries show below it, and not in its place. */
  expandable?: boolean;
}

/** A line of the menu. */
export function SubMenuEntry({ entry, onAction, onOpen, onChosen }: SubMenuEntryProps) {
  const attributes: EntryAttributes = entry.attributes ?? {};
  const { expandable = false, plovistaAction } = attributes;
  const [isOpen, setOpen] = useState(expandable);
  const below = readBlocks(entry.innerBlocks);

  const press = () => {
    if (expandable) {
      animateNextLayout();
      setOpen(!isOpen);
    } else if (below.length > 0) {
      onOpen(below);
    }
    actionOnPressHelper({ attributes, onAction })?.();
    if (plovistaAction && below.length === 0) onChosen();
  };
  return (
    <>
      <View style={styles.line}>
        <KitMenuItem
          attributes={{
            ...attributes,
            plovistaAction: undefined,
            rightIcon: expandable ? (isOpen ? 'chevron-up' : 'chevron-down') : undefined,
          }}
          isExpanded={expandable ? isOpen : undefined}
          clientId={entry.clientId}
          onPress={press}
        />
      </View>
      {expandable && isOpen && (
        <View style={styles.below}>
          {below.map(({ clientId, attributes: own = {} }, index) => (
            <KitMenuItem key={index} attributes={own} clientId={clientId} onAction={onAction} />
          ))}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  line: { marginHorizontal: 12, borderBottomWidth: 1, borderBottomColor: '#D8D8D8' },
  below: { marginStart: 24, marginEnd: 12 },
});
