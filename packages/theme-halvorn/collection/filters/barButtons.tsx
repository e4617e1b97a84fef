import { usePageState } from '@plovista/core/state/pageState';
import type { BarButtonStyles } from '@plovista/shopify/blocks/filters/barButtons';
import { useFilterModal } from '@plovista/shopify/hooks/filters/useFilterModal';
import { useSortModal } from '@plovista/shopify/hooks/filters/useSorting';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { isSorted } from './sort/sortOptions';
import { useHasChoice } from './useHasChoice';

const { spacing } = HvnStyleTokens;

interface BarButtonProps {
  attributes: { customStyles?: BarButtonStyles };
}

export function FilterButton({ attributes }: BarButtonProps) {
  const { openFilterModal } = useFilterModal();
  return (
    <BarButton
      label="FILTER"
      isActive={useHasChoice()}
      onPress={() => openFilterModal()}
      looks={attributes.customStyles}
    />
  );
}

export function SortButton({ attributes }: BarButtonProps) {
  const { openSortModal } = useSortModal();
  return (
    <BarButton
      label="SORT"
      isActive={usePageState(({ sort }) => isSorted(sort))}
      onPress={openSortModal}
      looks={attributes.customStyles}
    />
  );
}

interface BarButtonLook {
  label: string;
  /** Puts a dot on the label. */
  isActive: boolean;
  onPress: () => void;
  looks?: BarButtonStyles;
}

function BarButton({ label, isActive, onPress, looks = {} }: BarButtonLook) {
  const { activeColor = '#ff0000', bgColor, outline, noIcon, small, wholeContainerStyle } = looks;
  return (
    <AppTouchable
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        bgColor ? { backgroundColor: bgColor } : null,
        outline ? { borderWidth: 1, borderColor: outline } : null,
        small && styles.small,
        pressed && styles.pressed,
        wholeContainerStyle,
      ]}
    >
      <View style={!noIcon && styles.inset}>
        <HvnText size="mini" face="medium">
          {label}
        </HvnText>
        {isActive && (
          <View
            testID={`${label.toLowerCase()}-dot`}
            style={[styles.dot, { backgroundColor: activeColor }]}
          />
        )}
      </View>
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  button: {
    minWidth: 72,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: spacing.base,
  },
  small: { paddingVertical: spacing.small },
  pressed: { opacity: 0.6 },
  inset: { marginStart: spacing.nano },
  dot: { position: 'absolute', top: -1, end: -8, width: 6, height: 6, borderRadius: 3 },
});
