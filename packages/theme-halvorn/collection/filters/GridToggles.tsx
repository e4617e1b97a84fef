import { useTranslate } from '@plovista/app/theme/translations';
import { type PageState, usePageState } from '@plovista/core/state/pageState';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  GridIcon,
  GridIconActive,
  GridMultipleIcon,
  GridMultipleIconActive,
  RectangleIcon,
  RectangleIconFill,
} from './gridIcons';

declare module '@plovista/core/state/pageState' {
  interface PageState {
    /** One product a row. Without either of these two there are two. */
    showSingleProduct?: boolean;
    /** Four products a row. */
    showMultipleProducts?: boolean;
  }
}

interface Toggle {
  label: string;
  Icon: ComponentType;
  ActiveIcon: ComponentType;
  isActive: (page: PageState) => boolean;
  /** What the grid and its cards read of the page's state. */
  change: Partial<PageState>;
}

const toggles: Toggle[] = [
  {
    label: 'One per row',
    Icon: RectangleIcon,
    ActiveIcon: RectangleIconFill,
    isActive: (page) => page.showSingleProduct === true,
    change: { showSingleProduct: true, showMultipleProducts: false },
  },
  {
    label: 'Two per row',
    Icon: GridIcon,
    ActiveIcon: GridIconActive,
    isActive: (page) => page.showSingleProduct !== true && page.showMultipleProducts !== true,
    change: { showSingleProduct: false, showMultipleProducts: false },
  },
  {
    label: 'Four per row',
    Icon: GridMultipleIcon,
    ActiveIcon: GridMultipleIconActive,
    isActive: (page) => page.showMultipleProducts === true,
    change: { numColumns: 4, showMultipleProducts: true, showSingleProduct: false },
  },
];

/** How many products stand side by side. */
export const GridToggles = () => (
  <View role="radiogroup" style={styles.toggles}>
    {toggles.map((toggle) => (
      <GridToggle key={toggle.label} {...toggle} />
    ))}
  </View>
);

function GridToggle({ label, Icon, ActiveIcon, isActive, change }: Toggle) {
  const translate = useTranslate();
  const isOn = usePageState(isActive);
  const setPageState = usePageState((state) => state.setPageState);
  return (
    <AppTouchable
      accessibilityRole="radio"
      accessibilityLabel={translate(label)}
      aria-checked={isOn}
      disabled={isOn}
      onPress={() => setPageState(change)}
      style={styles.toggle}
    >
      {isOn ? <ActiveIcon /> : <Icon />}
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  // A narrow screen takes room from them before it cuts off the words beside them.
  toggles: { flexDirection: 'row', flexShrink: 1 },
  toggle: {
    width: 44,
    minWidth: 28,
    flexShrink: 1,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
