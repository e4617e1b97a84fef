/*
 * Turns the inner blocks into entries for an `EndlessStrip`, in their order, and draws nothing for
 * a gift card. An entry gets a label and a press handler only if its block has an action that
 * leads somewhere.
 */
import type { BlockViewProps } from '@plovista/app/types';
import type { ActionRecord } from '@plovista/core/types';
import { StyleSheet, View } from 'react-native';
import { isGiftCard } from '../product/isGiftCard';
import type { Media } from '../settings';
import { EndlessStrip } from '../stories/EndlessStrip';

interface StripItem {
  image?: Media;
  plovistaAction?: ActionRecord;
}

/** Pictures that pass by without end, some of them with somewhere to go. */
export function AutoImageScroller({ innerBlocks = [], blockData, onAction }: BlockViewProps) {
  if (isGiftCard(blockData)) return null;
  const entries = innerBlocks.map(({ attributes = {} }) => {
    const { image, plovistaAction } = attributes as StripItem;
    // An action named "NO_ACTION" counts like a missing one, so its picture is passed on without a
    // label or `onPress`.
    const leadsOn = plovistaAction && plovistaAction.action !== 'NO_ACTION';
    return leadsOn
      ? { image, label: plovistaAction.title, onPress: () => void onAction?.(plovistaAction) }
      : { image };
  });
  return (
    <View style={styles.frame}>
      <EndlessStrip entries={entries} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { paddingVertical: 20, borderBottomWidth: 1, borderColor: '#5B5B5B26' },
});
