import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { TravellingWardrobe } from './pictures';
import { pictureOf } from './stylistSettings';

const { color, dimensions, spacing } = HvnStyleTokens;

/** What the service is, and for whom. */
export function StylistIntro() {
  const [top, center] = [pictureOf('top'), pictureOf('center')];
  return (
    <View style={styles.section}>
      {top ? <UrlImage uri={top} resizeMode="contain" style={styles.top} /> : null}
      <View style={styles.heading}>
        <View style={styles.title}>
          <HvnText accessibilityRole="header" size={28} color="white" style={styles.titleText}>
            {'The\nTravelling\nStylist'}
          </HvnText>
        </View>
        <HvnText color="lightText" style={styles.question}>
          Have you shopped with us before, but just aren’t able to find the time lately?
        </HvnText>
      </View>
      <View style={styles.panel}>
        <TravellingWardrobe width={dimensions.fullWidth / 1.6} style={styles.wardrobe} />
        <HvnText size={48} color="rgba(0, 0, 0, 0.5)" style={styles.promise}>
          {'We’ll\nbring\nour store\n'}
          <HvnText size={48} color="black">
            to you.
          </HvnText>
        </HvnText>
        <HvnText size="md" style={styles.aim}>
          We’re taking personal shopping to a new level.
        </HvnText>
        {center ? <UrlImage uri={center} resizeMode="cover" style={styles.center} /> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginBottom: 80 },
  top: { width: '100%', aspectRatio: 0.86 },
  heading: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.md, marginTop: -72 },
  title: {
    paddingVertical: spacing.lg,
    paddingHorizontal: spacing.md,
    backgroundColor: color.pagination2,
  },
  titleText: { lineHeight: 34 },
  question: { flexShrink: 1, maxWidth: '56%', paddingEnd: spacing.md, lineHeight: 20 },
  panel: { marginTop: 56, paddingTop: 56, backgroundColor: color.bgExLight },
  wardrobe: { position: 'absolute', top: spacing.lg, end: 0 },
  promise: { paddingHorizontal: spacing.md, lineHeight: 56 },
  aim: { maxWidth: '60%', marginVertical: spacing.lg, paddingHorizontal: spacing.md, lineHeight: 23 },
  center: { width: '100%', aspectRatio: 1.5 },
});
