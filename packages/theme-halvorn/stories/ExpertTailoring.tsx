/*
 * Lays out a story section: a title, a looping silent film, a statement that overlaps it, a
 * paragraph and two buttons. The title and statement follow the page's `scrollY` through
 * `FadeRise`, and the film follows the page's current section. One button sends an action to the
 * app, while the other opens a help sheet whose open state is kept here.
 */
import type { OnAction } from '@plovista/app/types';
import { PlovistaVideo } from '@plovista/app/ui/PlovistaVideo';
import { type ComponentType, useState } from 'react';
import { type Animated, StyleSheet, View } from 'react-native';
import { settings } from '../settings';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';
import { AboutUSContactButton } from './AboutUSContactButton';
import { FadeRise } from './Entrance';
import { mutedInk } from './muted';

const { color, dimensions, font, spacing } = HvnStyleTokens;

interface ExpertTailoringProps {
  /**
   * Must be the very value that the page sets as it scrolls, since the entrances listen to it and
   * look for their place only when it changes.
   */
  scrollY: Animated.Value;
  /** Where the section stands on its page, and which one the shopper has before him. */
  index: number;
  /**
   * The film plays only while this equals `index`. With `index` 0, a value of 0 plays it, and 1 or
   * undefined pauses it.
   */
  currentIndex?: number;
  /**
   * Without it the first button does nothing when pressed; the second still opens the sheet, which
   * is given the same handler.
   */
  onAction?: OnAction;
  /** Offers ways to ask a person. */
  NeedHelpSheet: ComponentType<{ isOpen: boolean; onCloseModal: () => void; onAction?: OnAction }>;
}

/** The first chapter of the brand's story. */
export function ExpertTailoring({
  scrollY,
  index,
  currentIndex,
  onAction,
  NeedHelpSheet,
}: ExpertTailoringProps) {
  // Changed from two sides: the button flips it, and the sheet can only set it to false through
  // `onCloseModal`. The sheet stays mounted either way and is told by `isOpen` whether to show.
  const [asksForHelp, setAsksForHelp] = useState(false);
  // The cast is not checked at run time. A missing setting, or one without an address, leaves the
  // film without a source or poster, and the rest of the section is drawn all the same.
  const video = settings.about_us_expert_tailoring_video_url as
    | { url?: string; previewUrl?: string }
    | undefined;
  return (
    <View style={styles.section}>
      <FadeRise scrollY={scrollY} delay={100} style={styles.inset}>
        <HvnText color={mutedInk} style={styles.title} accessibilityRole="header">
          01 Expert Tailoring & Fits
        </HvnText>
      </FadeRise>
      <PlovistaVideo
        source={video?.url}
        poster={video?.previewUrl}
        paused={index !== currentIndex}
        muted
        repeat
        style={styles.video}
      />
      <FadeRise scrollY={scrollY} delay={300} style={styles.statement}>
        <HvnText face="medium" size="xl">
          <HvnText face="medium" size="xl" color="white">
            We’ve all
          </HvnText>
          {'\n'}
          <HvnText face="medium" size="xl">
            stood in front of the mirror wishing our clothes fit better.
          </HvnText>{' '}
          <HvnText face="medium" size="xl" color={mutedInk}>
            No more.
          </HvnText>
        </HvnText>
      </FadeRise>
      <HvnText color="textGray" style={styles.inset}>
        Our cutters work from your own measurements, and our machines hold a seam to the millimetre. So a
        shirt sits on your shoulders the first time you put it on.
      </HvnText>
      <AboutUSContactButton
        text="KNOW MORE"
        onPress={() => void onAction?.({ action: 'OPEN_INAPP_PAGE', pageId: 'ExpertTailoringAndFit' })}
      />
      <AboutUSContactButton
        text="NEED HELP WITH YOUR FIT?"
        onPress={() => setAsksForHelp((isOpen) => !isOpen)}
        containerStyle={styles.secondButton}
      />
      <NeedHelpSheet isOpen={asksForHelp} onCloseModal={() => setAsksForHelp(false)} onAction={onAction} />
    </View>
  );
}

/**
 * These sizes are worked out once, when the module loads, from the width in the tokens. On a width
 * of 400 the film is 384 wide and the statement is pulled up by 28, which is what lays its first,
 * white words over the film. Changing the film's height or the statement's margin shifts that
 * overlap.
 */
const styles = StyleSheet.create({
  section: { paddingVertical: spacing.lg, backgroundColor: color.backgroundYellow },
  inset: { marginHorizontal: spacing.md },
  title: { fontSize: font.size.mini * 2, marginBottom: spacing.md },
  video: { width: dimensions.fullWidth - 16, height: 200 },
  // Its first words lie on the video.
  statement: {
    width: '50%',
    alignSelf: 'flex-end',
    marginTop: -0.07 * dimensions.fullWidth,
    marginBottom: spacing.lg,
    paddingEnd: spacing.md,
  },
  secondButton: { marginTop: spacing.md },
});
