import { Touchable } from '@plovista/platform/touchable';
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

const tabs = [undefined, 5, 4, 3, 2, 1];

interface StarTabsProps {
  /** Nothing stands for all reviews. */
  star: number | undefined;
  onChoose: (star: number | undefined) => void;
}

/** Narrows a list of reviews down to those with a number of stars. */
export function StarTabs({ star, onChoose }: StarTabsProps) {
  const strip = useRef<ScrollView>(null);
  // A bar of the ratings may have chosen one of those that a narrow phone has no room for.
  useEffect(() => {
    if (star && star < 3) strip.current?.scrollToEnd();
  }, [star]);
  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      accessibilityRole="tablist"
      style={styles.strip}
      contentContainerStyle={styles.tabs}
    >
      {tabs.map((tab) => {
        const isChosen = tab === star;
        return (
          <Touchable
            key={tab ?? 'all'}
            accessibilityRole="tab"
            aria-selected={isChosen}
            onPress={() => onChoose(tab)}
            hitSlop={{ top: 4, bottom: 4 }}
            style={[styles.tab, isChosen && styles.chosen]}
          >
            <HvnText size="small" color={isChosen ? 'white' : 'lightText'}>
              {tab ? `${tab} star` : 'All reviews'}
            </HvnText>
          </Touchable>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // Below a list's own content it would take up the room that is left.
  strip: { flexGrow: 0 },
  tabs: { gap: spacing.small, paddingHorizontal: spacing.md },
  tab: {
    height: 36,
    justifyContent: 'center',
    paddingHorizontal: spacing.base,
    borderWidth: 1,
    borderColor: color.borderGray,
    borderRadius: 18,
    backgroundColor: color.white,
  },
  chosen: { borderColor: color.primaryBlack, backgroundColor: color.primaryBlack },
});
