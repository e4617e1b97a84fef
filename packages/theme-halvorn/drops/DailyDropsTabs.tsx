/*
 * Draws a row of equally wide tabs and holds the order of names that other code counts by. The row
 * keeps no state: it shows the `active` tab it is given and reports a press through `onChange`, so
 * nothing changes until the caller passes the new tab back.
 */
import { Touchable } from '@plovista/platform/touchable';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

/** The tabs in their order. Whoever opens the page names one by its place. */
export const dropTabs = ['UPCOMING', 'IN STOCK'] as const;

/** How high their row is. */
export const tabsHeight = 48;

/**
 * Taken from the list, so a name added there is allowed here too. Without `as const` this would be
 * any string.
 */
export type DropTab = (typeof dropTabs)[number];

interface DailyDropsTabsProps {
  active: DropTab;
  onChange: (tab: DropTab) => void;
}

export const DailyDropsTabs = ({ active, onChange }: DailyDropsTabsProps) => (
  <View role="tablist" style={styles.tabs}>
    {dropTabs.map((tab) => (
      <Touchable
        key={tab}
        role="tab"
        aria-selected={tab === active}
        onPress={() => onChange(tab)}
        style={[styles.tab, tab === active && styles.active]}
      >
        <HvnText face="medium" size="small" color={tab === active ? 'white' : 'primaryBlack'}>
          {tab}
        </HvnText>
      </Touchable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', backgroundColor: color.white },
  tab: {
    flex: 1,
    minHeight: tabsHeight,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: spacing.base,
    borderWidth: 1,
    borderColor: color.primaryBlack,
    backgroundColor: color.white,
  },
  active: { backgroundColor: color.primaryBlack },
});
