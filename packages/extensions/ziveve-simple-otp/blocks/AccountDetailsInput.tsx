/*
 * Draws one form field with an optional title, a button to show or hide its text and a line for an
 * error message. The typed text lives in the component's own state, and each change is also passed
 * on to the caller. Whether the field is locked, hidden or marked as wrong stays with the caller
 * and comes in by props.
 */
import { useFieldAlign } from '@plovista/app/theme/layoutDirection';
import { useTranslate } from '@plovista/app/theme/translations';
import { noFocusRing } from '@plovista/ui/inputs/noFocusRing';
import { styles as scale } from '@plovista/ui/styles';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

interface AccountDetailsInputProps
  extends Pick<TextInputProps, 'placeholder' | 'keyboardType' | 'maxLength' | 'onChangeText'> {
  titleText?: string;
  /** What the field begins with. */
  value?: string;
  /**
   * Stops typing and greys the frame and text, while the toggle still answers presses. With an
   * error as well, the border is red, since that style comes later in the list.
   */
  disabled?: boolean;
  /** Hides the text. */
  secure?: boolean;
  /** Offers to show the text, which the caller then does. */
  isPassword?: boolean;
  /**
   * Runs on a press of the toggle. Its label follows `secure`, so it goes on saying "Show" until
   * the caller passes false.
   */
  onChangeSecure?: () => void;
  /**
   * Colours the border by itself. The message needs `isErrorMessageEnabled` too, and without this
   * flag its line stays blank.
   */
  showError?: boolean;
  errorMessage?: string;
  /** Keeps a line for the message, also while there is none. */
  isErrorMessageEnabled?: boolean;
  /** More settings of the field. */
  options?: TextInputProps;
  mainContainerStyle?: StyleProp<ViewStyle>;
  backgroundStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  titleTextStyle?: StyleProp<TextStyle>;
}

/** A field of the account form, below its title. */
export function AccountDetailsInput({
  titleText,
  value = '',
  placeholder = '',
  disabled = false,
  secure = false,
  isPassword = false,
  onChangeSecure,
  onChangeText,
  showError = false,
  errorMessage = '',
  isErrorMessageEnabled = false,
  options,
  mainContainerStyle,
  backgroundStyle,
  inputStyle,
  titleTextStyle,
  ...fieldProps
}: AccountDetailsInputProps) {
  const translate = useTranslate();
  const textAlign = useFieldAlign();
  // The prop seeds the state on the first render and is not read again, so another `value` passed
  // later changes nothing unless the field is mounted anew.
  const [text, setText] = useState(value);
  return (
    <View style={mainContainerStyle}>
      {titleText ? (
        <ThemeText size="sm" color="#4F4F4F" style={[styles.title, titleTextStyle]}>
          {titleText}
        </ThemeText>
      ) : null}
      <View style={[styles.frame, disabled && styles.locked, showError && styles.wrong, backgroundStyle]}>
        <TextInput
          accessibilityLabel={translate(titleText || placeholder)}
          placeholder={translate(placeholder)}
          placeholderTextColor="#6B7280"
          {...fieldProps}
          value={text}
          onChangeText={(next) => {
            // `options` is spread after this handler, so an `onChangeText` in there replaces it
            // and the state no longer follows the typing. A `style` in there gives way to the one
            // below.
            setText(next);
            onChangeText?.(next);
          }}
          editable={!disabled}
          secureTextEntry={secure}
          {...options}
          style={[styles.input, { textAlign }, disabled && styles.lockedText, inputStyle]}
        />
        {isPassword && (
          <AppTouchable accessibilityRole="button" onPress={onChangeSecure} style={styles.toggle}>
            <ThemeText size="sm">{secure ? 'Show' : 'Hide'}</ThemeText>
          </AppTouchable>
        )}
      </View>
      {isErrorMessageEnabled && (
        <ThemeText size="sm" color="#DC2626" style={styles.error} accessibilityLiveRegion="polite">
          {showError ? errorMessage : ''}
        </ThemeText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { alignSelf: 'flex-start', marginBottom: 4 },
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: '#64748B',
    backgroundColor: '#FFFFFF',
  },
  locked: { borderColor: '#D1D5DB', backgroundColor: '#F9FAFB' },
  wrong: { borderColor: '#DC2626' },
  input: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    paddingHorizontal: 12,
    paddingVertical: 0,
    fontSize: 16,
    fontFamily: scale.fontFamily.regular,
    color: '#1B1B1B',
    ...noFocusRing,
  },
  lockedText: { color: '#4F4F4F' },
  toggle: { minWidth: 44, height: '100%', justifyContent: 'center', alignItems: 'center', paddingEnd: 12 },
  error: { minHeight: 20, textAlign: 'auto' },
});
