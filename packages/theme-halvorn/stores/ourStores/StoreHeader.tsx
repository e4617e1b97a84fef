/*
 * Draws a bar with a back button and the page's title. The button does not navigate by itself: it
 * sends GO_BACK to onAction, and without a handler the press does nothing. The title is taken from
 * the attributes as it stands, and the heading stays, though empty, when there is none.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { StyleSheet, View } from 'react-native';
import { HeaderBackIcon } from '../../icons/HeaderBackIcon';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { IconButton } from '../../ui/IconButton';

const { color, spacing } = HvnStyleTokens;

/** The way back, and what the page is called. */
export const StoreHeader = ({ attributes: { title }, onAction }: BlockViewProps<{ title?: string }>) => (
  <View style={styles.bar}>
    <IconButton label="Back" onPress={() => void onAction?.({ action: 'GO_BACK' })}>
      <HeaderBackIcon />
    </IconButton>
    <HvnText face="medium" size="lg" accessibilityRole="header">
      {title}
    </HvnText>
  </View>
);

const styles = StyleSheet.create({
  bar: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.nano,
    backgroundColor: color.white,
  },
});
