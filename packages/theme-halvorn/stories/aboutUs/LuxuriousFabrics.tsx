/*
 * Draws a chapter with a film, a headline, a paragraph and two buttons that lead on in different
 * ways. The first hands a page action to `onAction` and does nothing where none is given. The
 * second sets a flag in the app's shared state, so it works without `onAction`. The film runs only
 * while this section is the current one.
 */
import { setAppState } from '@plovista/core/state/appState';
import { StyleSheet, View } from 'react-native';
import { mediaOf } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { AboutUSContactButton } from '../AboutUSContactButton';
import { FadeRise } from '../Entrance';
import type { StorySectionProps } from '../StoryPageList';
import { StoryVideo } from '../StoryVideo';
import { ChapterTitle, Headline, Paragraph } from '../texts';

const { dimensions, spacing } = HvnStyleTokens;
const { fullWidth } = dimensions;

/** The second chapter: what the garments are made of. */
export const LuxuriousFabrics = ({
  scrollY,
  index,
  currentIndex,
  onAction,
}: Pick<StorySectionProps, 'scrollY' | 'index' | 'currentIndex' | 'onAction'>) => (
  <View style={styles.section}>
    <FadeRise scrollY={scrollY} delay={100}>
      <ChapterTitle style={styles.title}>02 Luxurious Fabrics</ChapterTitle>
    </FadeRise>
    <StoryVideo
      video={mediaOf('about_us_luxurious_fabrics_video_url')}
      isCurrent={index === currentIndex}
      style={styles.video}
    />
    <FadeRise scrollY={scrollY} delay={300} style={styles.inset}>
      <Headline>We promise a level of comfort that sets your shirt apart.</Headline>
    </FadeRise>
    <Paragraph style={styles.text}>
      We source more than a thousand fabrics from around the world, and wear each of them before you do.
    </Paragraph>
    <AboutUSContactButton
      text="DISCOVER OUR FABRICS"
      onPress={() => void onAction?.({ action: 'OPEN_INAPP_PAGE', pageId: 'LuxuriousFabrics' })}
      containerStyle={styles.inset}
    />
    <AboutUSContactButton
      text="EXPLORE AT A NEARBY STORE"
      onPress={() => setAppState('showPincodeModal', true)}
      containerStyle={styles.inset}
    />
  </View>
);

/**
 * The film's width leaves 48 at either side, the same as the margins of the texts and buttons, so
 * their edges line up: at 390 it is 294 wide and about 381 high. Whoever changes the 48 in `inset`
 * and `text` has to change the 96 to twice as much.
 */
const styles = StyleSheet.create({
  section: { marginTop: 80 },
  title: { textAlign: 'center', marginBottom: spacing.md },
  video: { alignSelf: 'center', width: fullWidth - 96, height: fullWidth / 1.023, marginBottom: spacing.lg },
  inset: { marginHorizontal: 48 },
  text: { marginHorizontal: 48, marginTop: spacing.base },
});
