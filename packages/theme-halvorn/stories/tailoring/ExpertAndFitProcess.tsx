/*
 * Tells two things in one column: how a shirt is made, with a film, and what one fabric can
 * become, with a picture. The film is current only while the section's index equals the page's
 * currentIndex, whereas the headlines and the fabric's block enter by the scroll position. That
 * block is wrapped as a whole, so its headline, picture and text come in together. The paragraphs
 * are strings in braces because JSX would fold plain line breaks into spaces.
 */
import { StyleSheet, View } from 'react-native';
import { mediaOf } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { FadeRise } from '../Entrance';
import type { StorySectionProps } from '../StoryPageList';
import { StoryPicture } from '../StoryPicture';
import { StoryVideo } from '../StoryVideo';
import { Headline, Muted, Paragraph } from '../texts';

const { dimensions, spacing } = HvnStyleTokens;
const { fullWidth } = dimensions;

/** The making of a shirt, and what one fabric can become. */
export const ExpertAndFitProcess = ({
  scrollY,
  index,
  currentIndex,
}: Pick<StorySectionProps, 'scrollY' | 'index' | 'currentIndex'>) => (
  <View style={styles.section}>
    <FadeRise scrollY={scrollY} waitsForPlace style={styles.inset}>
      <Headline style={styles.headline}>
        {'We '}
        <Muted>Obsess</Muted>
        {', So You \nDon’t Have To.'}
      </Headline>
    </FadeRise>
    <StoryVideo
      video={mediaOf('expert_and_fit_video')}
      isCurrent={index === currentIndex}
      style={styles.video}
    />
    <Paragraph style={styles.inset}>
      {
        'Measured once, cut by hand,\nstitched, washed and pressed:\na shirt passes eighteen pairs of eyes\nbefore we pack and ship it.'
      }
    </Paragraph>
    <FadeRise scrollY={scrollY} waitsForPlace style={styles.fabric}>
      <Headline>
        {'One Fabric,\n'}
        <Muted>Endless</Muted>
        {' Possibilities.'}
      </Headline>
      <StoryPicture
        scrollY={scrollY}
        image={mediaOf('expert_and_fit_fabric_image')}
        resizeMode="contain"
        style={styles.picture}
      />
      <Paragraph>
        {
          'Collars, cuffs and plackets,\nbuttons and the thread that holds them,\na pocket or none at all:\nfrom one length of cloth\nwe make the shirt that you have in mind.'
        }
      </Paragraph>
    </FadeRise>
  </View>
);

/**
 * At a fullWidth of 390 the film is 300 wide and stands at the end, which leaves 90 free at the
 * start. The picture's 100% is the width of its block, within the margins, but its height still
 * comes from fullWidth: 260.
 */
const styles = StyleSheet.create({
  section: { marginTop: 80 },
  inset: { marginHorizontal: spacing.md },
  headline: { lineHeight: HvnStyleTokens.getFontSize(24) },
  video: {
    alignSelf: 'flex-end',
    width: fullWidth / 1.3,
    height: fullWidth / 2.26,
    marginVertical: spacing.lg,
  },
  fabric: { marginTop: 80, marginHorizontal: spacing.lg },
  picture: { width: '100%', height: fullWidth / 1.5, marginVertical: spacing.lg },
});
