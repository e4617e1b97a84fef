/*
 * Offers a home visit in a panel of text, button and picture. The picture's setting decides about
 * the whole section: without an address nothing is drawn, the button included. A press leaves
 * through onAction as an action that opens a page in the app.
 */
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet, Text, View } from 'react-native';
import { mediaOf } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnButton } from '../../ui/HvnButton';
import { FadeRise } from '../Entrance';
import type { StorySectionProps } from '../StoryPageList';
import { Headline, Paragraph } from '../texts';

const { color, dimensions, spacing } = HvnStyleTokens;
const { fullWidth } = dimensions;

/** The stylist who comes home. */
export function TravellingStylistBanner({
  onAction,
  scrollY,
}: Pick<StorySectionProps, 'onAction' | 'scrollY'>) {
  const picture = mediaOf('traveling_stylist_top_image').url;
  if (!picture) return null;
  // onAction is optional, and without it a press does nothing. `void` drops its result, so nothing
  // here waits for the page to open.
  return (
    <View style={styles.panel}>
      <FadeRise scrollY={scrollY} delay={300}>
        <Headline style={styles.centred}>
          {'Travelling\n'}
          <Text style={styles.accent}>{' Stylist'}</Text>
        </Headline>
      </FadeRise>
      <Paragraph style={[styles.centred, styles.text]}>
        For days without a minute to spare, we bring the store to you.
      </Paragraph>
      <HvnButton
        title="BOOK HOME VISIT"
        onPress={() =>
          void onAction?.({ action: 'OPEN_INAPP_PAGE', pageId: 'travelingStylistProductDetail' })
        }
        mainContainer={styles.button}
      />
      <UrlImage uri={picture} resizeMode="cover" style={styles.picture} />
    </View>
  );
}

/**
 * The 32 taken off the picture's width is a plain number and doesn't follow spacing.md. Whoever
 * changes the panel's side margins must look at the picture's width as well.
 */
const styles = StyleSheet.create({
  panel: {
    alignItems: 'center',
    marginTop: 80,
    marginHorizontal: spacing.md,
    paddingTop: 40,
    backgroundColor: color.txtBackground,
  },
  centred: { textAlign: 'center' },
  accent: { color: color.textOrange },
  text: { maxWidth: '65%', marginTop: spacing.base },
  button: { alignSelf: 'stretch', marginTop: spacing.lg, marginHorizontal: spacing.md },
  picture: { width: fullWidth - 32, height: fullWidth / 1.17, marginTop: 40 },
});
