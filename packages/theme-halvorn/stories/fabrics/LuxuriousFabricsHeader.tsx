/*
 * Draws the head of a fabrics story as one column: a title picture, a film, a statement with an
 * entrance effect, a paragraph and a banner. It keeps no state of its own. The scroll value goes
 * on to the statement and the banner, while the current index only decides whether the film counts
 * as current. The film and the banner are looked up in the settings by key during render.
 */
import { StyleSheet, View } from 'react-native';
import { mediaOf } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { FadeRise } from '../Entrance';
import type { StorySectionProps } from '../StoryPageList';
import { StoryPicture } from '../StoryPicture';
import { StoryVideo } from '../StoryVideo';
import { TitlePicture } from '../TitlePicture';
import { Headline, Muted, Paragraph } from '../texts';

const { dimensions, spacing } = HvnStyleTokens;
const { fullWidth } = dimensions;

/** The opening. Its film plays only while the shopper has none of the sections below before him. */
export const LuxuriousFabricsHeader = ({
  currentIndex,
  scrollY,
}: Pick<StorySectionProps, 'currentIndex' | 'scrollY'>) => (
  <View>
    <TitlePicture setting="luxurious_fabrics_logo" title="Luxurious Fabrics" style={styles.title} />
    <StoryVideo
      video={mediaOf('luxurious_fabrics_video')}
      isCurrent={currentIndex === undefined}
      style={styles.video}
    />
    <FadeRise scrollY={scrollY} delay={200} style={styles.statement}>
      <Headline style={styles.right}>
        {'A '}
        <Muted>well made shirt</Muted>
        {' is the sum of its parts, \nand '}
        <Muted>{'the  most important piece'}</Muted>
        {' of the puzzle is the '}
        <Muted>right fabric.</Muted>
      </Headline>
    </FadeRise>
    <Paragraph style={styles.text}>
      Every weave and every composition has its day, and our collection holds more than a thousand fabrics for
      yours.
    </Paragraph>
    <StoryPicture
      scrollY={scrollY}
      image={mediaOf('luxurious_fabrics_banner')}
      resizeMode="contain"
      style={styles.banner}
    />
  </View>
);

/**
 * Sizes are parts of the full width, so their proportions hold on wide and narrow windows. With a
 * full width of 390 the film is about 217 high, and the banner about 328 wide and 218 high, set
 * against the end edge.
 */
const styles = StyleSheet.create({
  title: {
    width: fullWidth / 1.58,
    height: fullWidth / 4.18,
    marginVertical: spacing.lg,
    marginStart: spacing.md,
  },
  video: { height: fullWidth / 1.8 },
  statement: { alignSelf: 'flex-end', maxWidth: '70%', marginTop: spacing.lg, marginEnd: spacing.md },
  right: { textAlign: 'right' },
  text: { maxWidth: '86%', marginVertical: spacing.xl, marginStart: spacing.md },
  banner: { alignSelf: 'flex-end', width: fullWidth / 1.19, height: fullWidth / 1.79 },
});
