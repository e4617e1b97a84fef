/*
 * Opens a sheet from the bottom with a search field above a list, and reports the item that is
 * pressed. The outer component handles the modal, and the inner one exists only while the sheet is
 * visible, which is what ties the search text to a single opening. The list is filtered anew on
 * each render from the text typed so far. Choosing does not close the sheet: the caller does that
 * by changing `isVisible`.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { SearchBar } from '@plovista/ui/inputs/SearchBar';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { StartText } from '../text/StartText';

/**
 * `value` identifies the item: it is the key of its row and decides which one is marked, so it has
 * to be unique in the list. `label` is what is shown and searched.
 */
export interface PickerItem {
  label: string;
  value: string;
}

/**
 * Visibility and choice both belong to the caller; the sheet only reports through `onChoose` and
 * `onClose`.
 */
export interface PickerSheetProps {
  items: PickerItem[];
  value?: string | null;
  label: string;
  isVisible: boolean;
  onChoose: (item: PickerItem) => void;
  onClose: () => void;
}

/** A list to choose from, with a field to search it. */
export function PickerSheet({ isVisible, ...content }: PickerSheetProps) {
  return (
    <AppModal
      isVisible={isVisible}
      onClose={content.onClose}
      placement="bottom"
      label={content.label}
      avoidKeyboard
      gap={40}
    >
      {/* Each opening starts with an empty search. */}
      {isVisible && <Choice {...content} />}
    </AppModal>
  );
}

/**
 * Taps on rows are handled while the keyboard is up, so the first tap after a search already
 * chooses instead of only closing the keyboard.
 */
function Choice({ items, value, onChoose, onClose }: Omit<PickerSheetProps, 'isVisible'>) {
  const translate = useTranslate();
  const [search, setSearch] = useState('');
  // Both sides are lowered, so case does not matter, and the text may stand anywhere in a label:
  // "del" finds "New Delhi". While nothing is typed, the whole list shows.
  const wanted = search.toLowerCase();
  return (
    <>
      <View style={styles.head}>
        <SearchBar
          label="Search..."
          setFocus={false}
          onChange={setSearch}
          wholeContainerStyle={styles.search}
        />
        <AppTouchable onPress={onClose} accessibilityLabel={translate('Close')} style={styles.close}>
          <Icon name="x" size={24} color="#1E232C" />
        </AppTouchable>
      </View>
      <FlatList
        data={items.filter(({ label }) => label.toLowerCase().includes(wanted))}
        keyExtractor={(item) => item.value}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item }) => (
          <AppTouchable
            onPress={() => onChoose(item)}
            accessibilityLabel={item.label}
            accessibilityState={{ selected: item.value === value }}
            style={({ pressed }) => [styles.item, pressed && styles.pressed]}
          >
            <StartText style={styles.label}>{item.label}</StartText>
            {item.value === value && (
              <View style={styles.mark}>
                <Icon name="check" size={14} color="#FFFFFF" />
              </View>
            )}
          </AppTouchable>
        )}
        ListEmptyComponent={<StartText style={styles.nothing}>Nothing found</StartText>}
      />
    </>
  );
}

/**
 * The radius of the mark is half its width of 22, which makes it a circle. `flex: 1` on the label
 * pushes the mark to the far end of the row.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', paddingEnd: 6 },
  search: { flex: 1 },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 20,
    paddingVertical: 8,
  },
  pressed: { backgroundColor: '#F1F5F9' },
  label: { flex: 1 },
  mark: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    backgroundColor: '#000000',
  },
  nothing: { padding: 24, textAlign: 'center' },
});
