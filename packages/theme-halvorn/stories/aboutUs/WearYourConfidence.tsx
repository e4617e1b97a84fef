import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { mediaOf } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { onPicture } from '../../ui/onPicture';
import { useOnScroll } from '../Entrance';
import type { StorySectionProps } from '../StoryPageList';
import { StoryVideo } from '../StoryVideo';
import { TitlePicture } from '../TitlePicture';
import { Headline, Paragraph } from '../texts';

const { dimensions, spacing } = HvnStyleTokens;

const origins = {
  headline: 'Since 2007,\nthe country’s first\nonline custom-made\nshirt brand.',
  text: 'A wardrobe of classic tailoring, in modern fabrics and designs.',
};
const promise = {
  headline: 'Made to measure,\nin thousands of fabrics,\nfor one person:\nyou.',
  text: 'A fit that is yours alone, from our stores in 11 cities or online.',
};

/** How far the shopper scrolls until the second text takes the place of the first. */
const turningPoint = 200;

/** The opening: a film that fills what is seen of the page, and two texts that take turns over it. */
export function WearYourConfidence({
  scrollY,
  index,
  currentIndex,
  viewHeight,
}: Pick<StorySectionProps, 'scrollY' | 'index' | 'currentIndex' | 'viewHeight'>) {
  // Not set until the texts have changed places for the first time.
  const [isPast, setPast] = useState<boolean>();
  useOnScroll(scrollY, (offset) => {
    const isNow = offset >= turningPoint;
    if (isNow !== Boolean(isPast)) setPast(isNow);
  });
  return (
    <View style={[styles.section, { height: viewHeight }]}>
      <StoryVideo
        video={mediaOf('about_us_wear_your_confidence_video_url')}
        isCurrent={index === currentIndex}
        style={StyleSheet.absoluteFill}
      />
      <TitlePicture setting="about_us_top_text_image" title="Wear Your Confidence" style={styles.title} />
      <Words {...origins} isShown={!isPast} hiddenAt={-20} />
      {/* At first it only fades in, and later on it rises, too. */}
      <Words {...promise} isShown={Boolean(isPast)} hiddenAt={isPast === undefined ? 0 : 20} />
    </View>
  );
}

interface WordsProps {
  headline: string;
  text: string;
  isShown: boolean;
  /** How far below its place it waits. */
  hiddenAt: number;
}

const Words = ({ headline, text, isShown, hiddenAt }: WordsProps) => (
  <Animated.View
    aria-hidden={!isShown}
    pointerEvents="none"
    style={[
      styles.words,
      {
        transitionProperty: ['opacity', 'transform'],
        transitionDuration: 1000,
        transitionTimingFunction: 'ease-in-out',
      },
      { opacity: isShown ? 1 : 0, transform: [{ translateY: isShown ? 0 : hiddenAt }] },
    ]}
  >
    <Headline color="white" style={styles.text}>
      {headline}
    </Headline>
    <Paragraph color="white" style={styles.text}>
      {text}
    </Paragraph>
  </Animated.View>
);

const styles = StyleSheet.create({
  section: { overflow: 'hidden' },
  title: { width: '100%', height: dimensions.fullWidth / 3.46, marginTop: 56 },
  words: { position: 'absolute', start: spacing.md, end: 0, bottom: 20, gap: spacing.small },
  text: { ...onPicture, maxWidth: '70%' },
});
