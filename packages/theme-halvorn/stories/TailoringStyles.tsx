/*
 * Draws the garment details listed in the settings, then closing words on further options and a
 * button that leads to a stylist. TailoringStyles reads the list as it renders and hands each
 * entry to Entry, which takes its alignment from `position` and, through frameOf, the size of its
 * picture from `position` and `styleLabel`. The one scroll value goes down to the pictures and
 * labels, so that they can make their entrance as the page moves.
 */
import type { OnAction } from '@plovista/app/types';
import { getUser } from '@plovista/core/services/user';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { type Animated, StyleSheet, View } from 'react-native';
import { settings } from '../settings';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';
import { AboutUSContactButton } from './AboutUSContactButton';
import { FadeRise, ZoomIn } from './Entrance';
import { mutedInk } from './muted';

const { spacing, dimensions } = HvnStyleTokens;
const { fullWidth } = dimensions;

interface TailoringStyle {
  image?: { url?: string };
  position?: string;
  styleLabel?: string;
  styleDescription?: string;
}

const right = { alignItems: 'flex-end', textAlign: 'right' } as const;
/**
 * Looked up by `position`. 'right', a missing position and one not listed here all find nothing,
 * and Entry then falls back to `right`.
 */
const sides: Record<string, { alignItems: 'flex-start' | 'center'; textAlign: 'left' | 'center' }> = {
  left: { alignItems: 'flex-start', textAlign: 'left' },
  center: { alignItems: 'center', textAlign: 'center' },
};
/**
 * The keys must match the labels in the settings letter for letter; a renamed label gets the
 * common height of frameOf instead. On a screen 390 wide, Cuff is 200 high, Monogram 390 and the
 * others about 275.
 */
const heights: Record<string, number> = { Cuff: fullWidth / 1.95, Monogram: fullWidth };

/**
 * Only a centred picture gets the wider frame: 390 - 56 = 334, against 390 - 75 = 315 for the left
 * and right ones.
 */
const frameOf = ({ position, styleLabel = '' }: TailoringStyle) => ({
  width: fullWidth - (position === 'center' ? 56 : 75),
  height: heights[styleLabel] ?? fullWidth / 1.42,
});

/** What can be chosen of a garment, and the way to a stylist. */
export function TailoringStyles({ scrollY, onAction }: { scrollY: Animated.Value; onAction?: OnAction }) {
  const entries = settings.expert_and_fit_tailoring_style as TailoringStyle[] | undefined;
  // Without the setting nothing is drawn, not even the way to a stylist. An empty list still draws
  // the closing words and the button.
  if (!entries) return null;
  // The user is read at the press and not at render, so the page is given the data as it stands
  // then.
  const askStylist = () =>
    void onAction?.({ action: 'OPEN_INAPP_PAGE', pageId: 'Z29QRa3Sx6', params: { pageData: getUser() } });
  return (
    <View style={styles.section}>
      {entries.map((entry, index) => (
        <Entry key={index} entry={entry} delay={150 * index} scrollY={scrollY} />
      ))}
      <FadeRise scrollY={scrollY} delay={500} style={styles.inset}>
        <Statement />
      </FadeRise>
      <View style={styles.help}>
        <FadeRise scrollY={scrollY} delay={700}>
          <HvnText face="medium" size="xl" style={styles.question}>
            {'Need help with\ncustomisations?'}
          </HvnText>
        </FadeRise>
        <AboutUSContactButton
          text="TALK TO A STYLIST NOW"
          onPress={askStylist}
          containerStyle={styles.helpButton}
        />
      </View>
    </View>
  );
}

/**
 * The label waits 150 ms longer with each place in the list, so the third waits 300 ms, while
 * every picture waits 200. The description has no entrance of its own. An entry without a picture
 * keeps its texts and leaves no empty frame.
 */
function Entry({ entry, delay, scrollY }: { entry: TailoringStyle; delay: number; scrollY: Animated.Value }) {
  const { image, position = '', styleLabel, styleDescription } = entry;
  const { alignItems, textAlign } = sides[position] ?? right;
  return (
    <View style={[styles.entry, { alignItems }]}>
      {image?.url ? (
        <ZoomIn scrollY={scrollY} delay={200} style={frameOf(entry)}>
          <UrlImage uri={image.url} resizeMode="cover" style={styles.picture} />
        </ZoomIn>
      ) : null}
      <FadeRise scrollY={scrollY} delay={delay} style={styles.inset}>
        <HvnText face="medium" size={24} accessibilityRole="header">
          {styleLabel}
        </HvnText>
      </FadeRise>
      <HvnText color="textGray" style={[styles.inset, styles.description, { textAlign }]}>
        {styleDescription}
      </HvnText>
    </View>
  );
}

const Muted = ({ children }: { children: string }) => (
  <HvnText face="medium" size="xl" color={mutedInk}>
    {children}
  </HvnText>
);

const Statement = () => (
  <HvnText face="medium" size="xl">
    You can even add <Muted>elbow patches,</Muted> fabric contrasts on your{' '}
    <Muted>collar, cuff & placket</Muted> & more for a visual edge.
  </HvnText>
);

/**
 * `description` has to follow `inset` in the style array of Entry, or the top margin of `inset`
 * would win over its own.
 */
const styles = StyleSheet.create({
  section: { paddingVertical: spacing.lg },
  entry: { marginBottom: 48 },
  picture: { width: '100%', height: '100%' },
  inset: { marginTop: spacing.md, marginHorizontal: spacing.md },
  description: { maxWidth: '56%', marginTop: spacing.nano },
  help: { alignItems: 'flex-end', marginTop: 48, paddingHorizontal: spacing.md },
  question: { textAlign: 'right' },
  helpButton: { alignSelf: 'flex-end', marginHorizontal: 0 },
});
