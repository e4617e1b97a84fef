/*
 * Draws one entry for each style in the settings, then a headline on further choices and a button
 * that leads to a stylist. An entry's position picks its side and the width of its picture, its
 * label the picture's height. The section hands the scroll position to each entry and sends the
 * button's press through onAction.
 */
import { getUser } from '@plovista/core/services/user';
import { StyleSheet, View } from 'react-native';
import { listOf, type Media } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { AboutUSContactButton } from '../AboutUSContactButton';
import { FadeRise } from '../Entrance';
import type { StorySectionProps } from '../StoryPageList';
import { StoryPicture } from '../StoryPicture';
import { Headline, Muted, Paragraph } from '../texts';

const { spacing, dimensions } = HvnStyleTokens;
const { fullWidth } = dimensions;

/**
 * position and styleLabel are more than text: they are looked up in the tables below.
 */
interface TailoringStyle {
  image?: Media;
  position?: string;
  styleLabel?: string;
  styleDescription?: string;
}

/**
 * Kept out of the table because it is also the fallback: 'right', a missing position and an
 * unknown one all end here.
 */
const right = { alignItems: 'flex-end', textAlign: 'right' } as const;
const sides: Record<string, { alignItems: 'flex-start' | 'center'; textAlign: 'left' | 'center' }> = {
  left: { alignItems: 'flex-start', textAlign: 'left' },
  center: { alignItems: 'center', textAlign: 'center' },
};
/**
 * The labels must match exactly, capitals included; any other gets the common height in frameOf.
 */
const heights: Record<string, number> = { Cuff: fullWidth / 1.95, Monogram: fullWidth };

/**
 * At a fullWidth of 390, 'left' and 'right' give a width of 315 and all else 334. A missing
 * position is thus as wide as a centred one, though Entry sets it to the right. A 'Cuff' is 200
 * high, a 'Monogram' 390.
 */
const frameOf = ({ position, styleLabel = '' }: TailoringStyle) => ({
  width: fullWidth - (position === 'left' || position === 'right' ? 75 : 56),
  height: heights[styleLabel] ?? fullWidth / 1.42,
});

/** What can be chosen of a garment, and the way to a stylist. */
export function TailoringStyles({ scrollY, onAction }: Pick<StorySectionProps, 'scrollY' | 'onAction'>) {
  const entries = listOf<TailoringStyle>('expert_and_fit_tailoring_style');
  if (!entries) return null;
  // The user is fetched at the press, not at the render, so the page gets him as he is by then.
  const askStylist = () =>
    void onAction?.({ action: 'OPEN_INAPP_PAGE', pageId: 'Z29QRa3Sx6', params: { pageData: getUser() } });
  // The delays grow with the place in the list, 0, 150, 300, while those of the closing headlines
  // stay at 500 and 700. From the fifth entry on, 600, an entry's delay is longer than the first
  // headline's.
  return (
    <View style={styles.section}>
      {entries.map((entry, index) => (
        <Entry key={index} entry={entry} delay={150 * index} scrollY={scrollY} />
      ))}
      <FadeRise scrollY={scrollY} delay={500} style={styles.inset}>
        <Headline>
          {'You can even add '}
          <Muted>elbow patches,</Muted>
          {' fabric contrasts on your '}
          <Muted>collar, cuff & placket</Muted>
          {' & more for a visual edge.'}
        </Headline>
      </FadeRise>
      <View style={styles.help}>
        <FadeRise scrollY={scrollY} delay={700}>
          <Headline style={styles.question}>{'Need help with \ncustomisations?'}</Headline>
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

interface EntryProps extends Pick<StorySectionProps, 'scrollY'> {
  entry: TailoringStyle;
  delay: number;
}

function Entry({ entry, delay, scrollY }: EntryProps) {
  const { image, position = '', styleLabel, styleDescription } = entry;
  // One lookup gives both values, so the box and the lines of its text can't end up on different
  // sides.
  const { alignItems, textAlign } = sides[position] ?? right;
  return (
    <View style={[styles.entry, { alignItems }]}>
      {image?.url ? <StoryPicture scrollY={scrollY} image={image} style={frameOf(entry)} /> : null}
      <FadeRise scrollY={scrollY} delay={delay} style={styles.inset}>
        <Headline>{styleLabel}</Headline>
      </FadeRise>
      <Paragraph style={[styles.inset, styles.description, { textAlign }]}>{styleDescription}</Paragraph>
    </View>
  );
}

/**
 * In a list of styles the later one wins: description follows inset and replaces its top margin,
 * but keeps its side margins.
 */
const styles = StyleSheet.create({
  section: { paddingVertical: spacing.lg },
  entry: { marginBottom: 48 },
  inset: { marginTop: spacing.md, marginHorizontal: spacing.md },
  description: { maxWidth: '56%', marginTop: spacing.nano },
  help: { alignItems: 'flex-end', marginTop: 48, paddingHorizontal: spacing.md },
  question: { textAlign: 'right' },
  helpButton: { alignSelf: 'flex-end', marginHorizontal: 0 },
});
