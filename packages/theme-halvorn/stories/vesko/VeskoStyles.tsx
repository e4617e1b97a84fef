import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import type { StorySectionProps } from '../StoryPageList';
import { Headline, Paragraph } from '../texts';
import { VeskoPicture } from './VeskoPicture';
import { veskoPage } from './veskoPage';

const { dimensions, spacing } = HvnStyleTokens;
const { fullWidth } = dimensions;

/** His morning, in pictures and in his own words. */
export function VeskoStyles({ scrollY }: Pick<StorySectionProps, 'scrollY'>) {
  const page = veskoPage();
  return (
    <View style={styles.section}>
      <VeskoPicture scrollY={scrollY} image={page.vesko_styles_left_image_1} style={styles.left} />
      <VeskoPicture scrollY={scrollY} image={page.vesko_styles_right_image_1} style={styles.right} />
      <View style={styles.quotation}>
        <Headline>“I dress for the walk, not for the photograph.”</Headline>
        <Paragraph>He says it over his shoulder, already halfway up the stairs.</Paragraph>
      </View>
      <VeskoPicture scrollY={scrollY} image={page.vesko_styles_center_image} style={styles.centre} />
      <View style={styles.pair}>
        <VeskoPicture scrollY={scrollY} image={page.vesko_styles_grid_left_image_1} style={styles.half} />
        <VeskoPicture scrollY={scrollY} image={page.vesko_styles_grid_right_image_1} style={styles.half} />
      </View>
      <Paragraph style={styles.story}>
        At ten our tailor arrives with five outfits and a box of pins. By noon two jackets have lost a
        centimetre at the waist, one shirt has found its collar, and nobody has looked at a clock.
      </Paragraph>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: 80 },
  left: { width: fullWidth / 1.22, height: fullWidth / 1.35, marginStart: spacing.md },
  right: {
    alignSelf: 'flex-end',
    width: fullWidth / 1.28,
    height: fullWidth / 0.85,
    marginTop: 20,
    marginEnd: spacing.md,
  },
  quotation: { gap: spacing.base, maxWidth: '62%', marginTop: spacing.xl, marginStart: spacing.md },
  centre: { alignSelf: 'center', width: fullWidth - 32, height: fullWidth / 0.75, marginTop: 80 },
  pair: { flexDirection: 'row', justifyContent: 'space-between', marginTop: spacing.small },
  half: { width: fullWidth / 2.03, height: fullWidth / 1.37 },
  story: { alignSelf: 'flex-end', maxWidth: '65%', marginTop: spacing.xl, marginEnd: spacing.md },
});
