/*
 * Opens the page with a title picture, a line of text and a banner. It takes no props, so neither
 * the scroll position nor onAction reaches it.
 */
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet, View } from 'react-native';
import { mediaOf } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { TitlePicture } from '../TitlePicture';
import { Paragraph } from '../texts';

const { dimensions, spacing } = HvnStyleTokens;
const { fullWidth } = dimensions;

/** The opening. */
export function PersonalizedServiceHeader() {
  // Without an address the banner is left out together with its height, rather than leaving a gap.
  const banner = mediaOf('personalised_service_hero_banner').url;
  return (
    <View>
      <TitlePicture setting="personalised_service_logo" title="Personalised Service" style={styles.title} />
      <Paragraph style={styles.text}>
        We make it easy for you, from the store or the web site to the delivery and long after it.
      </Paragraph>
      {banner ? <UrlImage uri={banner} resizeMode="contain" style={styles.banner} /> : null}
    </View>
  );
}

/**
 * Title and banner share one width, 300 at a fullWidth of 354, but the title keeps to the start
 * and the banner to the end.
 */
const styles = StyleSheet.create({
  title: {
    width: fullWidth / 1.18,
    height: fullWidth / 4.18,
    marginTop: spacing.lg,
    marginStart: spacing.md,
  },
  text: { maxWidth: '76%', marginVertical: spacing.lg, marginStart: spacing.md },
  banner: { alignSelf: 'flex-end', width: fullWidth / 1.18, height: fullWidth / 1.28 },
});
