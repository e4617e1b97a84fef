import { useIsRightToLeft } from '@plovista/platform/textDirection';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { StepArrow } from './pictures';
import { SectionTitle } from './SectionTitle';
import { steps } from './stylistSettings';

const { color, dimensions, spacing } = HvnStyleTokens;

const looks = {
  dark: {
    box: { backgroundColor: color.pagination2 },
    title: 'rgba(255, 255, 255, 0.5)',
    subTitle: color.white,
    description: 'rgba(255, 255, 255, 0.7)',
  },
  light: {
    box: { backgroundColor: color.bgExLight },
    title: color.textLight,
    subTitle: color.primaryBlack,
    description: color.lightText,
  },
};

/** The steps of the service. They zigzag down the screen, and an arrow leads from each to the next. */
export function StylistHowItWorks() {
  const isMirrored = useIsRightToLeft();
  const entries = steps();
  if (entries.length === 0) return null;
  return (
    <View style={styles.section}>
      <SectionTitle>How it Works</SectionTitle>
      {entries.map(({ icon, title, subTitle, description }, index) => {
        const isOdd = index % 2 === 1;
        const look = looks[isOdd ? 'light' : 'dark'];
        return (
          <View key={index} style={[styles.row, isOdd && styles.odd]}>
            <View style={[styles.card, look.box]}>
              <View style={styles.head}>
                <HvnText size="xl" color={look.title}>
                  {title}
                </HvnText>
                {icon?.url ? (
                  <View style={styles.disc}>
                    <UrlImage uri={icon.url} resizeMode="contain" style={styles.icon} />
                  </View>
                ) : null}
              </View>
              <HvnText face="medium" size="lg" color={look.subTitle}>
                {subTitle}
              </HvnText>
              <HvnText size="small" color={look.description} style={styles.description}>
                {description}
              </HvnText>
            </View>
            {index > 0 && <StepArrow isMirrored={isOdd === isMirrored} />}
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: spacing.base, paddingHorizontal: spacing.md, paddingBottom: 80 },
  row: { flexDirection: 'row', gap: spacing.base },
  odd: { flexDirection: 'row-reverse' },
  card: {
    width: dimensions.fullWidth / 1.3,
    minHeight: dimensions.fullWidth / 2.15,
    gap: spacing.nano,
    padding: spacing.md,
    borderRadius: spacing.base,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: 'auto',
    paddingBottom: spacing.base,
  },
  disc: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: color.white,
  },
  icon: { width: 28, height: 28 },
  description: { lineHeight: 19 },
});
