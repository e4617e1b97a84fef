/*
 * Offers a tick box for each way of contact and keeps the answers as booleans in the page state,
 * under `parentName`. The boxes hold no state of their own: a press dispatches a value, the page
 * state changes, and the new answer comes back through `usePageState`. Once mounted, the block
 * also writes true for the ways that have no answer yet, so the form is complete without a press.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import { isRecord } from '@plovista/platform/isRecord';
import { ControlledCheckBox } from '@plovista/ui/selection/CheckBox';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';

const { color, font, spacing } = HvnStyleTokens;

/**
 * The first of each pair is the key under which the answer is stored, the second the caption of
 * its box.
 */
const ways = [
  ['market_email', 'Email'],
  ['market_phone', 'Phone no.'],
  ['market_whatsapp', 'Whatsapp'],
] as const;

/** By which ways the shopper wants to hear of news. The form has an answer for each from the start. */
export function MarketingConsent({ attributes, coreDispatch }: BlockViewProps<{ parentName?: string }>) {
  const { parentName = '_formData' } = attributes;
  // Must read from the same parent that `write` names, or the boxes would not follow their own
  // presses. Before the first write there may be no record at all, which counts as no answers.
  const form = usePageState((state) => state[parentName]);
  const answers = isRecord(form) ? form : {};
  const write = (name: string, value: boolean) =>
    coreDispatch({ type: 'SET_VALUE', name, value, parent: parentName });

  // Only undefined is filled in, so a refusal survives a remount: with `market_email` stored as
  // false, just the phone and Whatsapp become true.
  const agreeToAll = useEffectEvent(() => {
    for (const [name] of ways) if (answers[name] === undefined) write(name, true);
  });
  useEffect(() => agreeToAll(), []);

  return (
    <View style={styles.block}>
      <HvnText size="small" color="lightText" style={styles.text}>
        Keep me updated on new updates, exclusive offers, periodical blogs, and everything else on.
      </HvnText>
      <View style={styles.boxes}>
        {ways.map(([name, label]) => {
          // A missing answer shows as ticked, so the first drawing already looks as it will once
          // the effect has written.
          const isTicked = answers[name] !== false;
          return (
            <ControlledCheckBox
              key={name}
              label={label}
              value={isTicked}
              onValueChange={(value) => write(name, value)}
              activeColor="#0066cc"
              small
              noMargin
              labelStyles={styles.label}
              containerStyle={[styles.box, isTicked && styles.ticked]}
            />
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: spacing.base, marginTop: spacing.small, marginBottom: spacing.lg },
  text: { lineHeight: 1.45 * font.size.small },
  boxes: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.small },
  label: { fontFamily: font.family.regular, fontSize: font.size.small },
  box: {
    gap: spacing.mini,
    paddingHorizontal: spacing.base,
    paddingVertical: spacing.base,
    borderRadius: spacing.small,
    backgroundColor: color.exLight,
  },
  ticked: { backgroundColor: '#E6EDF5' },
});
