/*
 * Shows a line with a link that opens the help sheet. The open state lives here: the link flips
 * it, the sheet's own closing sets it to false, and onAction passes through to the sheet's
 * choices.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../ui/GuardedTouchable';
import { HvnText } from '../ui/HvnText';
import { HelpContactOptions } from './HelpContactOptions';

const { spacing } = HvnStyleTokens;

/**
 * Both the link's line height and the number from which hitArea gets the touch margin. Keep them
 * one value, or the margin no longer fits the text.
 */
const lineHeight = 20;

/** Offers help while the shopper looks over his bag. */
export function NeedHelp({ onAction }: Pick<BlockViewProps, 'onAction'>) {
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={styles.frame}>
      <HvnText face="medium" size="lg">
        Need Assistance?
      </HvnText>
      <GuardedTouchable onPress={() => setOpen(!isOpen)} hitSlop={hitArea(lineHeight)}>
        <HvnText color="primary" style={styles.link}>
          CLICK HERE
        </HvnText>
      </GuardedTouchable>
      <HelpContactOptions isOpen={isOpen} onCloseModal={() => setOpen(false)} onAction={onAction} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: spacing.md,
    paddingTop: 40,
    paddingBottom: spacing.lg,
    borderBottomWidth: 1,
    borderColor: '#5B5B5B40',
  },
  link: { lineHeight },
});
