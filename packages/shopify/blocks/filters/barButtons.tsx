/*
 * Draws the filter and sort buttons of the bar. Each one collects its own opening function, active
 * flag and extension settings, then passes them under common names to BarButton, which does the
 * drawing. For the container, the page's customStyles are laid over the extension's style; for the
 * icon and dot colours the extension's value goes first and the page's is the fallback.
 */
import { useExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import type { ComponentType } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { SvgProps } from 'react-native-svg';
import { useFilterModal } from '../../hooks/filters/useFilterModal';
import { useIsAnyFilterSelected } from '../../hooks/filters/useFilterOptions';
import { useIsAnySortSelected, useSortModal } from '../../hooks/filters/useSorting';
import { FilterIcon, SortIcon } from './barIcons';

/** What a page says of a button's look. */
export interface BarButtonStyles {
  /**
   * Colours the dot when the extension names no activeDotColor; without either it is red.
   */
  activeColor?: string;
  bgColor?: string;
  /**
   * Colours the label, and the icon too unless the extension sets an icon colour. White when left
   * out.
   */
  textColor?: string;
  /** The colour of a border. */
  outline?: string;
  /**
   * Also drops the label's start margin, which is only there to separate it from the icon.
   */
  noIcon?: boolean;
  small?: boolean;
  /**
   * Applied after bgColor, outline and small, so it overrides them; only the pressed opacity comes
   * later.
   */
  wholeContainerStyle?: ViewStyle;
}

interface BarButtonProps {
  attributes?: { customStyles?: BarButtonStyles };
}

export interface FilterButtonGroup {
  filterButtonContainer?: StyleProp<ViewStyle>;
  filterButtonIconColor?: string;
  filterIcon?: StyleProp<ViewStyle>;
  activeDotColor?: string;
  filterActiveDot?: StyleProp<ViewStyle>;
  filterText?: StyleProp<TextStyle>;
}

export interface SortButtonGroup {
  sortButtonContainer?: StyleProp<ViewStyle>;
  sortButtonIconColor?: string;
  sortIcon?: StyleProp<ViewStyle>;
  activeDotColor?: string;
  sortActiveDot?: StyleProp<ViewStyle>;
  sortText?: StyleProp<TextStyle>;
}

/**
 * Constant fallbacks, so a shop without these settings gets the same object in each render.
 */
const noFilterLooks: FilterButtonGroup = {};
const noSortLooks: SortButtonGroup = {};

export function FilterButton({ attributes }: BarButtonProps) {
  const { openFilterModal } = useFilterModal();
  const isActive = useIsAnyFilterSelected();
  const looks = useExtensionConfig('shopify', 'filterButtonGroup', noFilterLooks);
  // The arrow around openFilterModal keeps the press event from reaching it as an argument.
  return (
    <BarButton
      label="Filter"
      Icon={FilterIcon}
      testID="filter-button"
      isActive={isActive}
      onPress={() => openFilterModal()}
      customStyles={attributes?.customStyles}
      iconColor={looks.filterButtonIconColor}
      dotColor={looks.activeDotColor}
      container={looks.filterButtonContainer}
      icon={looks.filterIcon}
      dot={looks.filterActiveDot}
      text={looks.filterText}
    />
  );
}

export function SortButton({ attributes }: BarButtonProps) {
  const { openSortModal } = useSortModal();
  const isActive = useIsAnySortSelected();
  const looks = useExtensionConfig('shopify', 'sortButtonGroup', noSortLooks);
  return (
    <BarButton
      label="Sort"
      Icon={SortIcon}
      testID="sort-button"
      isActive={isActive}
      onPress={openSortModal}
      customStyles={attributes?.customStyles}
      iconColor={looks.sortButtonIconColor}
      dotColor={looks.activeDotColor}
      container={looks.sortButtonContainer}
      icon={looks.sortIcon}
      dot={looks.sortActiveDot}
      text={looks.sortText}
    />
  );
}

/**
 * The common shape for both buttons: iconColor stands for filterButtonIconColor in one and
 * sortButtonIconColor in the other, and so on for the styles.
 */
interface BarButtonLook {
  label: string;
  Icon: ComponentType<SvgProps>;
  testID: string;
  /** Puts a dot on the label. */
  isActive: boolean;
  onPress: () => void;
  customStyles?: BarButtonStyles;
  iconColor?: string;
  dotColor?: string;
  container?: StyleProp<ViewStyle>;
  icon?: StyleProp<ViewStyle>;
  dot?: StyleProp<ViewStyle>;
  text?: StyleProp<TextStyle>;
}

/**
 * Style arrays run from general to specific, and a later entry wins. Reordering them changes which
 * of the extension's and the page's settings takes effect.
 */
function BarButton({
  label,
  Icon,
  testID,
  isActive,
  onPress,
  customStyles = {},
  iconColor,
  dotColor,
  container,
  icon,
  dot,
  text,
}: BarButtonLook) {
  // These numbers hang together with the styles below: a label line of 20 plus twice 12 of padding
  // makes 44, and with small, 20 plus twice 8 makes 36. Those are the heights given to hitArea, so
  // a change of padding or line height needs a change there too.
  const { activeColor, bgColor, textColor = '#FFFFFF', outline, small, noIcon } = customStyles;
  return (
    <AppTouchable
      testID={testID}
      onPress={onPress}
      hitSlop={hitArea(small ? 36 : 44)}
      style={({ pressed }) => [
        styles.button,
        container,
        bgColor ? { backgroundColor: bgColor } : null,
        outline ? { borderWidth: 1, borderColor: outline } : null,
        small && styles.small,
        customStyles.wholeContainerStyle,
        pressed && styles.pressed,
      ]}
    >
      {!noIcon && <Icon color={iconColor ?? textColor} style={icon} />}
      <View>
        <ThemeText size="md" color={textColor} style={[styles.label, !noIcon && styles.besideIcon, text]}>
          {label}
        </ThemeText>
        {isActive && (
          <View style={[styles.dot, { backgroundColor: dotColor ?? activeColor ?? '#FF0000' }, dot]} />
        )}
      </View>
    </AppTouchable>
  );
}

/**
 * The dot is positioned absolutely, so the label does not shift when it appears. With a width of 8
 * and an end of -10 it sits 2 beyond the label's end.
 */
const styles = StyleSheet.create({
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 12,
    backgroundColor: '#000000',
  },
  small: { paddingVertical: 8 },
  pressed: { opacity: 0.8 },
  label: { lineHeight: 20 },
  besideIcon: { marginStart: 6 },
  dot: { position: 'absolute', top: 0, end: -10, width: 8, height: 8, borderRadius: 4 },
});
