/*
 * Tells the shopper that a search found no store, in words that depend on whether it began at the
 * phone's location or with a chosen city.
 */
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { StorePicture } from './StorePicture';

/** Stands in the place of stores that nobody has opened yet. */
export const NoStoresFound = ({ isNearby }: { isNearby: boolean }) => (
  <View style={styles.notice}>
    <HvnText size="md" accessibilityLiveRegion="polite" style={styles.text}>
      {isNearby
        ? 'Uh-oh! We are yet to provide in-store experience near your current location.'
        : 'Uh-oh! We are yet to provide in-store experience in your selected city.'}
    </HvnText>
    <StorePicture width="100%" height={undefined} style={styles.picture} />
  </View>
);

/**
 * The ratio sets the picture's height, since its own is passed as undefined: 360 points of width
 * give 220.
 */
const styles = StyleSheet.create({
  notice: { gap: HvnStyleTokens.spacing.md },
  text: { textAlign: 'center' },
  picture: { aspectRatio: 36 / 22 },
});
