import { useTranslate } from '@plovista/app/theme/translations';
import type { ComponentType, ReactNode } from 'react';
import {
  ActivityIndicator,
  type Insets,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { hitArea } from '../../touchable/hitArea';
import { prepareText } from '../text/prepareText';
import type { Styles } from '../theme/styles';
import { AppTouchable } from '../touchable/AppTouchable';
import { type ButtonLookProps, buttonLook } from './buttonLook';
import { type AccessoryProps, OptionalComponent } from './OptionalComponent';

export interface ButtonProps extends ButtonLookProps {
  /** A text, or anything else, which is drawn as it is. */
  children?: ReactNode;
  onPress?: () => void;
  /** A spinner takes the content's place; presses still arrive. */
  loading?: boolean;
  /** How much of the button is left to see while it is pressed. */
  activeOpacity?: number;
  /** Drawn before and after the content. */
  accessoryLeft?: ComponentType<AccessoryProps>;
  accessoryRight?: ComponentType<AccessoryProps>;
  wholeContainerStyle?: StyleProp<ViewStyle>;
  /** Of a content that is no text. */
  style?: StyleProp<ViewStyle>;
  /** How far beyond the box a press counts; by default as far as a finger of that height needs. */
  hitSlop?: Insets;
  /** What screen readers say, where the content is no text. */
  accessibilityLabel?: string;
  /** Identifies the button for tests. */
  testId?: string;
  /** Identifies its content for tests. */
  clientId?: string;
}

/** How high the box is for its text. */
function heightOf(box: ViewStyle, { fontSize = 0 }: TextStyle): number {
  return 1.3 * fontSize + 2 * (Number(box.padding) + Number(box.borderWidth));
}

/** What both kits' buttons draw, each with its own tokens. */
export function ButtonView({ tokens, ...props }: ButtonProps & { tokens: Styles }) {
  const { children = '', loading = false, disabled = false, accessoryLeft, accessoryRight } = props;
  const translate = useTranslate();
  const { box, label, spinnerColor, accessorySize } = buttonLook(tokens, props);
  const blank = 0.25 * (label.fontSize ?? accessorySize);
  const text =
    typeof children === 'string' || typeof children === 'number'
      ? String(prepareText(String(children), translate))
      : undefined;

  return (
    <AppTouchable
      testId={props.testId}
      accessibilityLabel={props.accessibilityLabel ?? text}
      aria-busy={loading}
      onPress={props.onPress}
      disabled={Boolean(disabled)}
      activeOpacity={props.activeOpacity ?? 0.6}
      hitSlop={props.hitSlop ?? hitArea(heightOf(box, label))}
      style={[styles.button, box, props.wholeContainerStyle, props.__plovistaCustomStyles?.container]}
    >
      {/* The content keeps its place under the spinner, so that the button keeps its size. */}
      <View style={[styles.content, loading && styles.hidden]}>
        <OptionalComponent component={accessoryLeft} size={accessorySize} />
        {text === undefined ? (
          <View testID={props.clientId} style={props.style}>
            {children}
          </View>
        ) : (
          <Text
            testID={props.clientId}
            allowFontScaling={false}
            style={[
              styles.label,
              accessoryLeft && { marginStart: blank },
              accessoryRight && { marginEnd: blank },
              label,
            ]}
          >
            {text}
          </Text>
        )}
        <OptionalComponent component={accessoryRight} size={accessorySize} />
      </View>
      {loading && <ActivityIndicator size="small" color={spinnerColor} style={StyleSheet.absoluteFill} />}
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    flexGrow: 1,
    flexShrink: 1,
  },
  label: { textAlign: 'center', flexShrink: 1 },
  hidden: { opacity: 0 },
});
