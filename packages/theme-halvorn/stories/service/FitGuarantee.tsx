/*
 * Stacks a headline, a promise, its terms and a store button in one centred column. Only the
 * headline follows the scroll position, and onAction passes unchanged to FindStoreButton, so this
 * section decides nothing about a press.
 */
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { FadeRise } from '../Entrance';
import { FindStoreButton } from '../FindStoreButton';
import type { StorySectionProps } from '../StoryPageList';
import { Headline, Paragraph } from '../texts';

const { spacing } = HvnStyleTokens;

/** What happens when a garment doesn't fit. */
export const FitGuarantee = ({ scrollY, onAction }: Pick<StorySectionProps, 'scrollY' | 'onAction'>) => (
  <View style={styles.section}>
    <FadeRise scrollY={scrollY} delay={100} style={styles.title}>
      <Headline style={styles.centred}>Our Fit Guarantee</Headline>
    </FadeRise>
    <HvnText face="medium" style={[styles.centred, styles.promise]}>
      The fit you need, or your money back.
    </HvnText>
    <Paragraph style={[styles.centred, styles.text]}>
      What we make for you, we alter free of charge for up to 30 days after you have received it. If it still
      doesn’t fit, send it back.
    </Paragraph>
    <FindStoreButton onAction={onAction} containerStyle={styles.button} />
  </View>
);

/**
 * Centring takes two steps: alignItems places the narrowed boxes, and textAlign the lines within
 * them. The percentages are shares of the section, which its side margins have already made
 * narrower than the window.
 */
const styles = StyleSheet.create({
  section: { alignItems: 'center', marginTop: 80, marginHorizontal: spacing.md },
  centred: { textAlign: 'center' },
  title: { maxWidth: '60%' },
  promise: { maxWidth: '56%', marginTop: spacing.lg },
  text: { maxWidth: '63%', marginVertical: spacing.base },
  button: { alignSelf: 'center', marginTop: spacing.small, marginHorizontal: 0 },
});
