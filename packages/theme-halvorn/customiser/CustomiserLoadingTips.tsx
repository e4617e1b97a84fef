/*
 * Covers its parent with a logo, one text and a spinner. The text is chosen from the loading
 * config once, when the component mounts.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { RegularText } from '../ui/RegularText';
import { bottomsTips, shirtTips } from './tips';

const { color, spacing } = HvnStyleTokens;

export interface LoadingConfig {
  /** "picario" where garments are designed, "sizora" where they are sized. */
  type?: string;
  /**
   * Compared exactly with "Shirt"; any other value, or none, gets the tips for bottoms.
   */
  productType?: string;
}

/**
 * Math.random stays below 1, so with 5 tips a draw of 0.99 gives index 4, the last. An empty list
 * gives an empty text.
 */
const pick = (tips: string[]): string => tips[Math.floor(Math.random() * tips.length)] ?? '';

/**
 * The product type counts for "picario" alone. An unknown or absent type ends at the plain loading
 * text.
 */
function textFor({ type, productType }: LoadingConfig): string {
  if (type === 'picario') return pick(productType === 'Shirt' ? shirtTips : bottomsTips);
  return type === 'sizora' ? 'Firing up Sizora' : 'Loading ...';
}

/** A needle with its thread. */
const Logo = () => (
  <Svg width={35} height={35} viewBox="0 0 35 35" fill="none" aria-hidden>
    <Circle cx={17.5} cy={17.5} r={16.5} stroke={color.primaryBlack} />
    <Path d="M10 25 24 11M22 10l3 3" stroke={color.primaryBlack} strokeWidth={1.6} strokeLinecap="round" />
    <Path d="M24 11c5 4-3 7-6 6s-8 1-5 6" stroke={color.textOrange} strokeWidth={1.2} />
  </Svg>
);

/** Something to read while a customiser page loads. */
export function CustomiserLoadingTips({ loadingConfig = {} }: { loadingConfig?: LoadingConfig }) {
  // Drawn in the initialiser so that a new render doesn't swap the tip while it is being read. A
  // config that changes later has no effect until the next mount.
  const [text] = useState(() => textFor(loadingConfig));
  return (
    <View style={styles.panel} role="status">
      <Logo />
      <RegularText size={14} style={styles.text}>
        {text}
      </RegularText>
      <ActivityIndicator size="small" color={color.primaryBlack} />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.xl,
    backgroundColor: color.white,
  },
  text: { textAlign: 'center' },
});
