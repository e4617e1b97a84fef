/*
 * Shows the current choice in a bar, and opens a searchable sheet when the bar is pressed. Whether
 * the sheet is open, what is chosen and any error all live with the caller, so nothing changes on
 * the screen until the caller passes new props. A choice goes out through `setValue`, and then the
 * sheet is asked to close.
 */
import { hexToRGBA } from '@plovista/app/theme/colors';
import { createStyleSheet, useStyles } from '@plovista/app/theme/styleSheet';
import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { fieldFrame } from '@plovista/ui/inputs/fieldFrame';
import { type PickerItem, PickerSheet } from '@plovista/ui/inputs/PickerSheet';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { View } from 'react-native';
import { StartText } from '../text/StartText';

/**
 * `value` is printed in the bar as it is, so it should hold the label of an item rather than its
 * `value`.
 */
interface SearchablePickerProps {
  open: boolean;
  setOpen: (open: boolean) => void;
  /**
   * Called on each press of the bar, right after `setOpen(true)`.
   */
  onOpen?: () => void;
  items: PickerItem[];
  value?: string | null;
  setValue: (value: string) => void;
  /** What is chosen here. */
  label: string;
  error?: string;
  /** While there is nothing to choose from. */
  disabled?: boolean;
}

/**
 * Lowers the search text once and returns a test to run on each item: "kar" keeps "Karnataka", and
 * an empty search keeps them all.
 */
const contains = (search: string) => {
  const wanted = search.toLowerCase();
  return ({ label }: PickerItem) => label.toLowerCase().includes(wanted);
};

/** A bar with what is chosen, which opens the list to choose from. */
export function SearchablePicker({
  open,
  setOpen,
  onOpen,
  items,
  value,
  setValue,
  label,
  error,
  disabled = false,
}: SearchablePickerProps) {
  const translate = useTranslate();
  const { styles, theme } = useStyles(styleSheet);
  // Renamed because `error` is already the message from the props.
  const { text, lightText, error: alarm } = theme.colors;
  return (
    <View style={styles.picker}>
      <AppTouchable
        onPress={() => {
          setOpen(true);
          onOpen?.();
        }}
        accessibilityLabel={value ? `${translate(label)}: ${value}` : translate(label)}
        disabled={disabled}
        aria-expanded={open}
        style={({ pressed }) => [styles.bar, pressed && styles.pressed, disabled && styles.disabled]}
      >
        <StartText color={value ? text : hexToRGBA(lightText, 0.7)} numberOfLines={1} style={styles.value}>
          {value || label}
        </StartText>
        <Icon name={open ? 'chevron-up' : 'chevron-down'} size={18} color={text} />
      </AppTouchable>
      {error ? (
        <StartText size="sm" color={alarm} accessibilityLiveRegion="polite">
          {error}
        </StartText>
      ) : null}
      <PickerSheet
        isVisible={open}
        label={label}
        find={(search) => items.filter(contains(search))}
        value={value}
        onClose={() => setOpen(false)}
        onChoose={(item) => {
          // Hands over the label, not `item.value`; the bar would otherwise show the value after a
          // choice.
          setValue(item.label);
          setOpen(false);
        }}
      />
    </View>
  );
}

/**
 * `fieldFrame` is spread last in `bar`, so whatever it sets wins over the same keys above it.
 */
const styleSheet = createStyleSheet(({ colors }) => ({
  picker: { marginBottom: 12 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 12,
    ...fieldFrame(colors),
  },
  pressed: { opacity: 0.7 },
  disabled: { opacity: 0.5 },
  value: { flex: 1 },
}));
