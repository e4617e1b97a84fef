import { Button } from '@plovista/ui/base/button/Button';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { CloseButton } from '@plovista/ui/buttons/CloseButton';
import { AppModal } from '@plovista/ui/modal/AppModal';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Layout } from '../../layout/Layout';
import { buttonIcon } from '../buttonIcon';
import { Accordion } from '../lists/Accordion';

interface FilterSheetProps {
  isVisible: boolean;
  onClose: () => void;
  title?: string;
  clearText?: string;
  onClear: () => void;
  applyText?: string;
  onApply: () => void;
  /** What a list can be narrowed by, each with the control that does it. */
  filters: { id: string; label?: string; control: ReactNode }[];
}

const Check = buttonIcon('check', '#FFFFFF');

/** The filters of a list of products, folded up at first. */
export function FilterSheet({ isVisible, onClose, title, filters, ...actions }: FilterSheetProps) {
  const { color } = usePvThemeState();
  const { height } = useWindowDimensions();
  return (
    <AppModal
      isVisible={isVisible}
      onClose={onClose}
      placement="bottom"
      gap={0.15 * height}
      label={title}
      swipeToClose
    >
      <View style={[styles.head, { borderColor: color.light }]}>
        <CloseButton size={20} color={color.dark} onPress={onClose} />
        <PlovistaText category="h1Heading" style={styles.title}>
          {title}
        </PlovistaText>
        <Button small status="white" fontColor={color.danger} onPress={actions.onClear}>
          {actions.clearText}
        </Button>
        <Button small status="dark" accessoryRight={Check} onPress={actions.onApply}>
          {actions.applyText}
        </Button>
      </View>
      <ScrollView contentContainerStyle={styles.filters}>
        <Layout blank={filters.length === 0} message="No filters available" iconName="filter">
          {filters.map(({ id, label, control }) => (
            <Accordion key={id} attributes={{ title: label, filter: true, data: control }} />
          ))}
        </Layout>
      </ScrollView>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingEnd: 12,
    paddingBottom: 8,
    borderBottomWidth: 1,
  },
  title: { flex: 1 },
  filters: { paddingBottom: 24 },
});
