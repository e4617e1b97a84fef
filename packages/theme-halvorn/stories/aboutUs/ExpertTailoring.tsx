/*
 * Draws a chapter with a film, a statement that overlaps the film's lower edge, and two buttons.
 * One button hands a page action to `onAction`; the other opens contact options that stay within
 * this section. The film plays only while the section's index is the current one.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HelpContactOptions } from '../../contact/HelpContactOptions';
import { mediaOf } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { AboutUSContactButton } from '../AboutUSContactButton';
import { FadeRise } from '../Entrance';
import type { StorySectionProps } from '../StoryPageList';
import { StoryVideo } from '../StoryVideo';
import { ChapterTitle, Headline, Muted, Paragraph } from '../texts';

const { color, dimensions, getFontSize, spacing } = HvnStyleTokens;

/**
 * Shared by the headline's lines and the overlap of `statement`. If the two differed, more or less
 * than the first line could lie on the film.
 */
const lineHeight = getFontSize(28);

/** The first chapter of the brand's story. */
export function ExpertTailoring({
  scrollY,
  index,
  currentIndex,
  onAction,
}: Pick<StorySectionProps, 'scrollY' | 'index' | 'currentIndex' | 'onAction'>) {
  // The help button flips this, and the contact options can only set it back to false. Both change
  // the same state, so the next press on the button opens them again after they have closed
  // themselves.
  const [asksForHelp, setAsksForHelp] = useState(false);
  return (
    <View style={styles.section}>
      <FadeRise scrollY={scrollY} delay={100} style={styles.title}>
        <ChapterTitle>01 Expert Tailoring & Fits</ChapterTitle>
      </FadeRise>
      <StoryVideo
        video={mediaOf('about_us_expert_tailoring_video_url')}
        isCurrent={index === currentIndex}
        style={styles.video}
      />
      <FadeRise scrollY={scrollY} delay={300} style={styles.statement}>
        <Headline style={styles.lines}>
          <HvnText face="medium" size={24} color="white">
            We’ve all
          </HvnText>
          {'\nstood in front of the mirror wishing our clothes fit better.'}
          <Muted>{' No more.'}</Muted>
        </Headline>
      </FadeRise>
      <Paragraph style={styles.inset}>
        Our cutters work from your own measurements, and our machines hold a seam to the millimetre. So a
        shirt sits on your shoulders the first time you put it on.
      </Paragraph>
      <AboutUSContactButton
        text="KNOW MORE"
        onPress={() => void onAction?.({ action: 'OPEN_INAPP_PAGE', pageId: 'ExpertTailoringAndFit' })}
      />
      <AboutUSContactButton
        text="NEED HELP WITH YOUR FIT?"
        onPress={() => setAsksForHelp((isOpen) => !isOpen)}
      />
      <HelpContactOptions
        isOpen={asksForHelp}
        onCloseModal={() => setAsksForHelp(false)}
        onAction={onAction}
      />
    </View>
  );
}

/**
 * The overlap is 7% of the screen's width but at most one line: at 390 it is 27.3 unless the line
 * is lower than that. The white words 'We’ve all' end at a line break, so what follows them begins
 * below the film and can keep the headline's own colour.
 */
const styles = StyleSheet.create({
  section: { paddingVertical: spacing.lg, backgroundColor: color.backgroundYellow },
  inset: { marginHorizontal: spacing.md },
  title: { marginHorizontal: spacing.md, marginBottom: spacing.md },
  video: { width: dimensions.fullWidth - 16, height: 200 },
  // Its first line lies on the film, and no other.
  statement: {
    width: '50%',
    alignSelf: 'flex-end',
    marginTop: -Math.min(0.07 * dimensions.fullWidth, lineHeight),
    marginBottom: spacing.lg,
    paddingEnd: spacing.md,
  },
  lines: { lineHeight },
});
