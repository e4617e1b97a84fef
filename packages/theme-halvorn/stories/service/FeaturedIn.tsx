/*
 * Sets a centred headline, which enters through FadeRise, above the strip of papers. The scroll
 * position goes to the headline alone and onAction to the strip alone; the section keeps no state.
 */
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { FadeRise } from '../Entrance';
import { PressMarque } from '../PressMarque';
import type { StorySectionProps } from '../StoryPageList';
import { Headline } from '../texts';

const { color, spacing } = HvnStyleTokens;

/** The papers that have written about the retailer. */
export const FeaturedIn = ({ onAction, scrollY }: Pick<StorySectionProps, 'onAction' | 'scrollY'>) => (
  <View style={styles.section}>
    <FadeRise scrollY={scrollY} delay={100}>
      <Headline style={styles.title}>Featured In</Headline>
    </FadeRise>
    <PressMarque onAction={onAction} containerStyle={styles.strip} />
  </View>
);

/**
 * The lower 80 is padding in the same style as the white, so the white fills it; a margin would
 * leave it bare.
 */
const styles = StyleSheet.create({
  section: { gap: spacing.xl, marginTop: 80 },
  title: { textAlign: 'center' },
  strip: { paddingBottom: 80, backgroundColor: color.white },
});
