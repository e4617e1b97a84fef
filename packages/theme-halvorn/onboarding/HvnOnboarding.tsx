/*
 * Fills the screen with the splash image and sets an optional logo, a text and a LOGIN button at
 * its foot. Where the button leads is not fixed here: the attributes and both handlers go to
 * actionOnPressHelper, which makes the press handler from them.
 */
import { actionOnPressHelper } from '@plovista/app/blocks/actionOnPress';
import { PlovistaRemoteImage } from '@plovista/app/images/PlovistaRemoteImage';
import { useScreenFoot } from '@plovista/app/page/screenFoot';
import type { BlockViewProps } from '@plovista/app/types';
import type { ActionRecord } from '@plovista/core/types';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnButton } from '../ui/HvnButton';
import { HvnText } from '../ui/HvnText';

const { font, spacing } = HvnStyleTokens;

/** The app's own typeface. The theme's may not be there yet, or stay away with the theme. */
const fontFamily = 'Helvetica';

interface HvnOnboardingAttributes {
  /** The address of a logo. */
  logoSrc?: string;
  /**
   * Left out, it becomes a single space, which still draws a line and keeps its height; an empty
   * text draws no line at all.
   */
  text?: string;
  /**
   * Background of the button, #1B1B1B when left out.
   */
  buttonColor?: string;
  /**
   * Not read in this component; it reaches the press handler as part of the attributes.
   */
  plovistaAction?: ActionRecord;
}

/** Welcomes the shopper, and leads to the login. */
export function HvnOnboarding({ attributes, onAction, onPress }: BlockViewProps<HvnOnboardingAttributes>) {
  const { logoSrc, text = ' ', buttonColor = '#1B1B1B' } = attributes;
  return (
    <PlovistaRemoteImage name="SPLASH_IMAGE" background resizeMode="cover" style={styles.screen}>
      {logoSrc ? <UrlImage uri={logoSrc} resizeMode="contain" style={styles.logo} /> : null}
      {text ? <HvnText style={styles.text}>{text}</HvnText> : null}
      <View {...useScreenFoot()} style={styles.foot}>
        <HvnButton
          title="LOGIN"
          onPress={actionOnPressHelper({ attributes, onAction, onPress })}
          container={[styles.button, { backgroundColor: buttonColor }]}
          textStyle={styles.label}
        />
      </View>
    </PlovistaRemoteImage>
  );
}

/**
 * The content is pushed to the bottom by flex-end. A radius of 50 is more than half the button's
 * height of 60, so its ends are fully round.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', paddingHorizontal: spacing.lg },
  logo: { width: 200, height: 60, marginBottom: spacing.md },
  text: { textAlign: 'center', fontFamily },
  foot: { width: '100%', marginTop: spacing.md, paddingBottom: spacing.lg },
  button: { height: 60, borderRadius: 50, borderWidth: 0 },
  label: { fontSize: font.size.semiLg, fontFamily },
});
