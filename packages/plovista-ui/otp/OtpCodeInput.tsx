/*
 * Shows a one-time code digit by digit while a single transparent TextInput on top takes the
 * typing. The caller owns the text: typing and an incoming message both go out through
 * `onFinalText`, and the cells draw what comes back as `value`. Reading messages starts on mount
 * and ends with the first code found or on unmount. A caller that wants a fresh start gives the
 * component a new `key`.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import { readMessages } from '@plovista/platform/smsReader';
import { useIsRightToLeft } from '@plovista/platform/textDirection';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, Pressable, StyleSheet, TextInput, View } from 'react-native';
import { ThemeText } from '../text/ThemeText';
import { codeInMessage } from './codeInMessage';

export interface OtpCodeInputProps {
  /** What is entered so far; the caller keeps it. */
  value: string;
  /**
   * Turns the borders of the cells red; the error's text is left to the caller.
   */
  showError: boolean;
  /** How many digits a code has. */
  lengthInput: number;
  /** Gets the text after every change, also when it comes from a message. */
  onFinalText: (text: string) => void;
}

/** A code's digits in cells of their own, over one unseen field. */
export function OtpCodeInput({ value, showError, lengthInput, onFinalText }: OtpCodeInputProps) {
  const translate = useTranslate();
  // Digits run from left to right in every language.
  const flexDirection = useIsRightToLeft() ? 'row-reverse' : 'row';
  const inputRef = useRef<TextInput>(null);
  const [isFocused, setIsFocused] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => inputRef.current?.focus(), 100);
    // Leaving within the 100 ms cancels the focus, and the keyboard goes away together with the
    // field.
    return () => {
      clearTimeout(timer);
      Keyboard.dismiss();
    };
  }, []);

  // Calls the latest `onFinalText`, though the effect below subscribes just once per mount.
  const enter = useEffectEvent(onFinalText);
  useEffect(() => {
    // The callback uses `stop`, so readMessages must return before it calls back. "your code is
    // 482915" gives 482915; a message without six digits in a row is passed over and reading goes
    // on.
    const stop = readMessages((message) => {
      const code = codeInMessage(message);
      if (!code) return;
      stop();
      Keyboard.dismiss();
      enter(code);
    });
    // May run again after a code has already ended the reading, so stopping twice must do no harm.
    return stop;
  }, []);

  // The caret stands in the first empty cell: with "123" in six cells that is position 3. A full
  // value leaves no such cell, so no caret shows.
  return (
    // Some phones pass presses through what can't be seen.
    <Pressable accessible={false} tabIndex={-1} onPress={() => inputRef.current?.focus()}>
      <View style={[styles.cells, { flexDirection }]} aria-hidden>
        {Array.from({ length: lengthInput }, (_, position) => (
          <View
            key={position}
            testID={`otp-cell-${position}`}
            style={[styles.cell, showError && styles.wrong]}
          >
            {isFocused && position === value.length ? (
              <View style={styles.caret} />
            ) : (
              <ThemeText size="md" fontFamily="medium" allowFontScaling={false}>
                {value[position] ?? ''}
              </ThemeText>
            )}
          </View>
        ))}
      </View>
      <TextInput
        ref={inputRef}
        value={value}
        onChangeText={onFinalText}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        accessibilityLabel={translate('One-time code')}
        placeholder="0"
        keyboardType="number-pad"
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        returnKeyType="done"
        maxLength={lengthInput}
        secureTextEntry
        caretHidden
        style={styles.field}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  cells: { justifyContent: 'center' },
  cell: {
    width: 38,
    height: 38,
    margin: 5,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 6,
    borderColor: '#64748B',
    backgroundColor: '#FFFFFF',
  },
  wrong: { borderColor: '#EF4444' },
  caret: { width: 1.5, height: 18, backgroundColor: '#1B1B1B' },
  field: { ...StyleSheet.absoluteFill, opacity: 0 },
});
