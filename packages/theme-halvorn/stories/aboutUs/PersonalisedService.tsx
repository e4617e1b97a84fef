/*
 * Draws a chapter that leans to the right edge, with a title, a film, a headline and two buttons.
 * The section holds a ref to its own outer view and hands it to the title's entrance, while the
 * headline's entrance gets only the scroll value. Both buttons receive the page's `onAction`, one
 * through its press and the other as a prop.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { mediaOf } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { AboutUSContactButton } from '../AboutUSContactButton';
import { FadeRise } from '../Entrance';
import { FindStoreButton } from '../FindStoreButton';
import type { StorySectionProps } from '../StoryPageList';
import { StoryVideo } from '../StoryVideo';
import { ChapterTitle, Headline } from '../texts';

const { dimensions, spacing } = HvnStyleTokens;
const { fullWidth } = dimensions;

/** The third chapter: the people who look after the shopper. */
export function PersonalisedService({
  scrollY,
  index,
  currentIndex,
  onAction,
}: Pick<StorySectionProps, 'scrollY' | 'index' | 'currentIndex' | 'onAction'>) {
  // Passed to the title's entrance as `within`. The view it points to needs `collapsable={false}`,
  // or Android may flatten it away and leave nothing native to measure.
  const section = useRef<View>(null);
  return (
    <View ref={section} collapsable={false} style={styles.section}>
      <FadeRise scrollY={scrollY} delay={100} within={section}>
        <ChapterTitle style={styles.title}>03 Personalised Service</ChapterTitle>
      </FadeRise>
      <StoryVideo
        video={mediaOf('about_us_personalised_service_video_url')}
        isCurrent={index === currentIndex}
        style={styles.video}
      />
      <FadeRise scrollY={scrollY} delay={300} style={styles.inset}>
        <Headline>Getting your clothes tailored with us is as enjoyable, intuitive and easy.</Headline>
      </FadeRise>
      <AboutUSContactButton
        text="KNOW MORE"
        onPress={() => void onAction?.({ action: 'OPEN_INAPP_PAGE', pageId: 'PersonalisedService' })}
        containerStyle={styles.inset}
      />
      <FindStoreButton onAction={onAction} containerStyle={[styles.inset, styles.second]} />
    </View>
  );
}

/**
 * The film touches the right edge and leaves 16 free at the left: at a width of 390 it is 374 wide
 * and 195 high. `second` only adds the gap between the two buttons and is laid over `inset`.
 */
const styles = StyleSheet.create({
  section: { marginTop: 80 },
  title: { textAlign: 'right', marginEnd: spacing.md, marginBottom: spacing.md },
  video: { alignSelf: 'flex-end', width: fullWidth - 16, height: fullWidth / 2, marginBottom: spacing.lg },
  inset: { marginHorizontal: spacing.lg },
  second: { marginTop: spacing.small },
});
