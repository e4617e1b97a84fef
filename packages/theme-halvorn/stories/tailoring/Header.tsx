/*
 * Opens the page with a title picture, a short text and a film. The film is current only while
 * this section's index equals the page's currentIndex; the rest doesn't depend on the scroll
 * position.
 */
import { StyleSheet, View } from 'react-native';
import { mediaOf } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import type { StorySectionProps } from '../StoryPageList';
import { StoryVideo } from '../StoryVideo';
import { TitlePicture } from '../TitlePicture';
import { Paragraph } from '../texts';

const { dimensions, spacing } = HvnStyleTokens;
const { fullWidth } = dimensions;

/** What the page is about. */
export const Header = ({ index, currentIndex }: Pick<StorySectionProps, 'index' | 'currentIndex'>) => (
  <View>
    <TitlePicture
      setting="expert_tailoring_and_fit_logo"
      title="Expert Tailoring & Fit"
      style={styles.title}
    />
    <Paragraph style={styles.text}>
      Every shirt that leaves our workshop has been cut, stitched and checked by people who would wear it
      themselves.
    </Paragraph>
    <StoryVideo
      video={mediaOf('expert_and_fit_video_url')}
      isCurrent={index === currentIndex}
      style={styles.video}
    />
  </View>
);

/**
 * Title and film are given heights alone, as shares of fullWidth: at 360 the film is 200 high and
 * the title about 105. The text's start padding counts within its 86%.
 */
const styles = StyleSheet.create({
  title: { height: fullWidth / 3.44, marginTop: spacing.lg },
  text: { maxWidth: '86%', marginVertical: spacing.lg, paddingStart: spacing.md },
  video: { height: fullWidth / 1.8 },
});
