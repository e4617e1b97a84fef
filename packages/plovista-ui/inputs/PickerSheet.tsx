/*
 * Shows a sheet from the bottom with a search field and the items that match it. What is typed is
 * kept as the search, each change draws the list anew, and the caller's `find` decides which items
 * it holds. A press hands the item to the caller, who keeps both the choice and whether the sheet
 * is open. The inner part exists only while the sheet is visible, so its search ends with it.
 */
import { useTextAlign } from '@plovista/app/theme/layoutDirection';
import { Icon } from '@plovista/app/ui/Icon';
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { CloseButton } from '../buttons/CloseButton';
import { AppModal } from '../modal/AppModal';
import { choiceState } from '../selection/choiceState';
import { ThemeText } from '../text/ThemeText';
import { AppTouchable } from '../touchable/AppTouchable';
import { SearchBar } from './SearchBar';

export interface PickerItem {
  label: string;
  /**
   * Tells the items apart: it is the key of the row and is compared with the chosen value, so two
   * items in one list must not share it.
   */
  value: string;
  /** Stands after the label. */
  note?: string;
}

interface PickerSheetProps<Item extends PickerItem> {
  /** What is chosen here. */
  label: string;
  /** The items that go with what is typed; all of them while that is nothing. */
  find: (search: string) => Item[];
  /**
   * Null or undefined marks no row, since the values of items are texts.
   */
  value?: string | null;
  isVisible: boolean;
  /**
   * The sheet does not close itself after a choice; the caller does that by way of `isVisible`.
   */
  onChoose: (item: Item) => void;
  onClose: () => void;
}

/** A list to choose from, with a field to search it. */
export const PickerSheet = <Item extends PickerItem>({ isVisible, ...choice }: PickerSheetProps<Item>) => (
  <AppModal isVisible={isVisible} onClose={choice.onClose} placement="bottom" label={choice.label} gap={40}>
    {/* Each opening starts with an empty search. */}
    {isVisible && <Choice {...choice} />}
  </AppModal>
);

/**
 * A component of its own because the search is its state: taken away on closing, it starts anew at
 * the next opening. Kept in `PickerSheet`, the search would outlast the closing.
 */
function Choice<Item extends PickerItem>({
  find,
  value,
  onChoose,
  onClose,
}: Omit<PickerSheetProps<Item>, 'isVisible'>) {
  // Goes to `find` just as it was typed, so trimming and upper or lower case are up to that
  // function. It runs at each drawing and should be quick.
  const [search, setSearch] = useState('');
  const textAlign = useTextAlign();
  return (
    <>
      <View style={styles.head}>
        <SearchBar
          label="Search..."
          setFocus={false}
          onChange={setSearch}
          wholeContainerStyle={styles.search}
        />
        <CloseButton onPress={onClose} />
      </View>
      <FlatList
        data={find(search)}
        keyExtractor={(item) => item.value}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item }) => (
          <AppTouchable
            onPress={() => onChoose(item)}
            accessibilityLabel={item.note ? `${item.label} ${item.note}` : item.label}
            {...choiceState(item.value === value)}
            style={({ pressed }) => [styles.item, pressed && styles.pressed]}
          >
            <ThemeText style={[styles.label, { textAlign }]}>{item.label}</ThemeText>
            {item.note ? <ThemeText color="#64748B">{item.note}</ThemeText> : null}
            {item.value === value && (
              <View style={styles.mark}>
                <Icon name="check" size={14} color="#FFFFFF" />
              </View>
            )}
          </AppTouchable>
        )}
        ListEmptyComponent={<ThemeText style={styles.nothing}>Nothing found</ThemeText>}
      />
    </>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', paddingEnd: 6 },
  search: { flex: 1 },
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
