/*
 * Draws a fixed heading and, if the shop's settings have one, a description below it.
 */
import { View } from 'react-native';
import { settings } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';

/** Asks the shopper to come to a store, and says why. */
export function NearestStoreTitle() {
  // An empty or missing text leaves the heading alone, without a blank line beneath.
  const description = settings.nearest_store_block_description;
  return (
    <View style={{ gap: HvnStyleTokens.spacing.small }}>
      <HvnText face="medium" size="xl" accessibilityRole="header">
        Find your nearest store
      </HvnText>
      {description ? <HvnText color="lightText">{String(description)}</HvnText> : null}
    </View>
  );
}
