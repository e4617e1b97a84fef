/*
 * Turns a list from the settings into a strip of numbered cards under one heading. The entries
 * keep the order of the setting, and their numbers come from that order, not from the data.
 */
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet, View } from 'react-native';
import { listOf, type Media } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { CardStrip } from '../CardStrip';
import { Paragraph } from '../texts';

const { color, dimensions, spacing } = HvnStyleTokens;
const { fullWidth } = dimensions;

/**
 * Each part may be missing from an entry; the card is drawn all the same.
 */
interface FitProblem {
  image?: Media;
  title?: string;
  description?: string;
}

/** What goes wrong with standard sizes, one numbered card beside the other. */
export function FitProblems() {
  // A missing list becomes an empty one, so a single check covers both and the heading never
  // stands over nothing.
  const problems = listOf<FitProblem>('expert_and_tailoring_unique_sizes_scroll_data') ?? [];
  if (problems.length === 0) return null;
  // The frame keeps its height without a picture, so the titles of neighbouring cards stay in
  // line. The badge comes after the picture in order to lie on top of it, and shows index + 1: the
  // first card reads 1.
  return (
    <View style={styles.section}>
      <HvnText face="medium" size="semiLg" accessibilityRole="header" style={styles.heading}>
        Common Fit Problems
      </HvnText>
      <CardStrip>
        {problems.map(({ image, title, description }, index) => (
          <View key={index} style={styles.card}>
            <View style={styles.picture}>
              {image?.url ? <UrlImage uri={image.url} resizeMode="cover" style={styles.filling} /> : null}
              <View style={styles.badge}>
                <Paragraph>{String(index + 1)}</Paragraph>
              </View>
            </View>
            <HvnText face="medium" size="md" style={styles.title}>
              {title}
            </HvnText>
            <Paragraph style={styles.text}>{description}</Paragraph>
          </View>
        ))}
      </CardStrip>
    </View>
  );
}

/**
 * At a fullWidth of 322 a card is 230 wide and its picture 280 high. The badge is a circle because
 * its radius, 16, is half its side.
 */
const styles = StyleSheet.create({
  section: { gap: spacing.lg, marginTop: 80 },
  heading: { marginHorizontal: spacing.md },
  card: { width: fullWidth / 1.4 },
  picture: { height: fullWidth / 1.15 },
  filling: { width: '100%', height: '100%' },
  badge: {
    position: 'absolute',
    top: spacing.md,
    start: spacing.md,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: color.primaryBlack,
    borderRadius: 16,
  },
  title: { maxWidth: '80%', marginTop: spacing.md },
  text: { maxWidth: '84%', marginTop: spacing.nano },
});
