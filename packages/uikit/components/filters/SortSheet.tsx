import { Button } from '@plovista/ui/base/button/Button';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { CloseButton } from '@plovista/ui/buttons/CloseButton';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { ScrollView, StyleSheet, View } from 'react-native';
import { buttonIcon } from '../buttonIcon';

interface SortSheetProps<Item> {
  isVisible: boolean;
  onClose: () => void;
  title?: string;
  /** Rises from the lower edge in place of standing in the middle. */
  atBottom?: boolean;
  items: Item[];
  isCurrent?: (item: Item) => boolean;
  onPress: (item: Item) => void;
}

const Check = buttonIcon('check', '#FFFFFF');

/** The orders that a list of products can be shown in. */
export function SortSheet<Item extends { label?: string }>({
  isVisible,
  onClose,
  title,
  atBottom = false,
  items,
  isCurrent = () => false,
  onPress,
}: SortSheetProps<Item>) {
  const { color } = usePvThemeState();
  const choose = (item: Item) => {
    onPress(item);
    onClose();
  };
  return (
    <AppModal
      isVisible={isVisible}
      onClose={onClose}
      placement={atBottom ? 'bottom' : 'center'}
      label={title}
      cornerRadius={8}
    >
      <View style={[styles.card, !atBottom && styles.inMiddle, { backgroundColor: color.white }]}>
        <View style={styles.head}>
          <PlovistaText category="h1Heading" style={styles.title}>
            {title}
          </PlovistaText>
          <CloseButton size={20} color={color.dark} onPress={onClose} />
        </View>
        <ScrollView style={styles.list} contentContainerStyle={styles.items}>
          {items.map((item, index) => (
            <Button
              key={index}
              block
              small
              status="demiDark"
              outline={!isCurrent(item)}
              accessoryRight={isCurrent(item) ? Check : undefined}
              onPress={() => choose(item)}
            >
              {item.label}
            </Button>
          ))}
        </ScrollView>
      </View>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  card: { flexShrink: 1, paddingStart: 16, paddingBottom: 16, borderRadius: 8 },
  inMiddle: { marginHorizontal: '5%' },
  head: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
  list: { flexGrow: 0, marginEnd: 16 },
  items: { gap: 12 },
});
