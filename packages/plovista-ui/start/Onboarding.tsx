/*
 * Draws a background picture with an optional logo, a text and a login button at the bottom and,
 * unless it is switched off, a skip button in the upper corner. The two buttons take different
 * ways out: Login goes through `actionOnPressHelper` with the attributes, while Skip hands
 * `skipAction` straight to `onAction`. The component keeps no state of its own.
 */
import { actionOnPressHelper } from '@plovista/app/blocks/actionOnPress';
import { PlovistaRemoteImage } from '@plovista/app/images/PlovistaRemoteImage';
import { useScreenFoot } from '@plovista/app/page/screenFoot';
import type { ActionRecord } from '@plovista/core/types';
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '../buttons/Button';
import { AppImage } from '../layout/AppImage';
import { ThemeText } from '../text/ThemeText';
import type { KitViewProps, TextLooks } from '../types';

interface OnboardingAttributes {
  logoSrc?: ImageSourcePropType;
  /**
   * Left out, it becomes a single space, which is truthy and keeps the text element in the layout.
   * An empty string draws no text element.
   */
  text?: string;
  skippable?: boolean;
  /**
   * Without it, or without an `onAction`, a press on Skip does nothing. `skippable` alone decides
   * whether the button shows.
   */
  skipAction?: ActionRecord;
  buttonColor?: string;
  /**
   * Gives the login button a corner radius of 40; otherwise the radius is 0 and the corners are
   * square.
   */
  roundedButton?: boolean;
  plovistaAction?: ActionRecord;
}

interface OnboardingProps extends KitViewProps<OnboardingAttributes> {
  looks?: TextLooks<'text'>;
}

/** Welcomes the shopper, who logs in or goes on without. */
export function Onboarding({ attributes, onAction, onPress, looks = {} }: OnboardingProps) {
  // Skip is positioned absolutely, so the inset is added by hand: an inset of 47 puts it 59 from
  // the top, and no inset puts it at 12.
  const { top } = useSafeAreaInsets();
  const { logoSrc, text = ' ', skippable = true, skipAction } = attributes;
  const { buttonColor = '#1B1B1B', roundedButton = false } = attributes;
  return (
    <PlovistaRemoteImage name="SPLASH_IMAGE" background resizeMode="cover" style={styles.screen}>
      {skippable && (
        <View style={[styles.skip, { top: top + 12 }]}>
          <Button
            title="Skip"
            size="sm"
            color="#F8FAFC"
            textColor="#475569"
            onPress={() => void (skipAction && onAction?.(skipAction))}
          />
        </View>
      )}
      {logoSrc ? (
        <AppImage src={logoSrc} accessible={false} resizeMode="contain" style={styles.logo} />
      ) : null}
      {text ? <ThemeText style={[styles.text, looks.text]}>{text}</ThemeText> : null}
      <View {...useScreenFoot()} style={styles.foot}>
        <Button
          title="Login"
          size="lg"
          color={buttonColor}
          onPress={actionOnPressHelper({ attributes, onAction, onPress })}
          buttonStyle={[styles.login, { borderRadius: roundedButton ? 40 : 0 }]}
        />
      </View>
    </PlovistaRemoteImage>
  );
}

/**
 * `flex-end` gathers logo, text and login at the bottom. Skip is out of the flow, so showing or
 * hiding it moves none of them.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', paddingHorizontal: 24 },
  skip: { position: 'absolute', end: 12 },
  logo: { width: 200, height: 60, marginBottom: 16 },
  text: { textAlign: 'center' },
  foot: { width: '100%', marginTop: 16, paddingBottom: 24 },
  login: { width: '100%' },
});
