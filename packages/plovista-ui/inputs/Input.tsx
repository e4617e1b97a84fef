/*
 * Draws a text field in a frame, with a label above the text and a hint and an error below the
 * frame. The text belongs to the caller: it comes in as `value` and each change goes out through
 * `onChange`. Only the focus, which colours the frame, and whether a password is readable are kept
 * here. Props that are not picked out by name go on to the native field after the settings made
 * here, so they win over these.
 */
import { useFieldAlign } from '@plovista/app/theme/layoutDirection';
import { createStyleSheet, useStyles } from '@plovista/app/theme/styleSheet';
import { useTranslate } from '@plovista/app/theme/translations';
import { type ReactNode, type Ref, useState } from 'react';
import {
  type StyleProp,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { styles as scale } from '../styles';
import { ThemeText } from '../text/ThemeText';
import { noFocusRing } from './noFocusRing';
import { RevealButton } from './RevealButton';

/**
 * The native `onChange` and `style` are left out because both mean something else here: the first
 * gets the plain text instead of an event, the second is for the box around the frame instead of
 * the text.
 */
export interface InputProps extends Omit<TextInputProps, 'onChange' | 'style'> {
  label?: string;
  helperText?: string;
  /**
   * An empty text counts as no error. The hint stays when there is one, and the error stands below
   * it.
   */
  error?: string;
  /** Gets the new text; a given `onChangeText` takes its place. */
  onChange?: (text: string) => void;
  /** Stands after the field. */
  icon?: ReactNode;
  inputRef?: Ref<TextInput>;
  style?: StyleProp<ViewStyle>;
  /**
   * Comes last in the field's styles, so it can change even the alignment.
   */
  textInputStyle?: StyleProp<TextStyle>;
}

/** The theme kit's text field, with its label, a hint and what is wrong with it. */
export function Input({
  label,
  placeholder = '',
  helperText,
  error,
  value,
  onChange,
  icon,
  secureTextEntry = false,
  inputRef,
  style,
  textInputStyle,
  onFocus,
  onBlur,
  ...fieldProps
}: InputProps) {
  const { styles, theme } = useStyles(styleSheet);
  const translate = useTranslate();
  const textAlign = useFieldAlign();
  const [isFocused, setIsFocused] = useState(false);
  // Matters only with `secureTextEntry`, which also brings the button that switches this. A
  // password is hidden at first.
  const [isShown, setIsShown] = useState(false);
  const { colors } = theme;
  // An error outranks the focus: a wrong field keeps the error's colour while it is being typed
  // in.
  const borderColor = error ? colors.error : isFocused ? colors.text : colors.separator;

  return (
    <View style={styles.field}>
      <View style={style}>
        <View style={[styles.frame, { borderColor }]}>
          {label ? (
            <ThemeText size="sm" color={colors.lightText} style={styles.label}>
              {label}
            </ThemeText>
          ) : null}
          <View style={styles.line}>
            <TextInput
              accessibilityLabel={translate(label || placeholder)}
              style={[styles.input, { textAlign }, textInputStyle]}
              placeholder={translate(placeholder)}
              placeholderTextColor={colors.placeholder}
              value={value}
              onChangeText={onChange}
              onFocus={(event) => {
                // The caller's `onFocus` is picked out of the props and called from here. Left
                // among `fieldProps`, it would replace this handler and the frame would no longer
                // show the focus. The same goes for `onBlur`.
                setIsFocused(true);
                onFocus?.(event);
              }}
              onBlur={(event) => {
                setIsFocused(false);
                onBlur?.(event);
              }}
              secureTextEntry={secureTextEntry && !isShown}
              {...fieldProps}
              ref={inputRef}
            />
            {icon}
            {secureTextEntry && (
              <RevealButton isShown={isShown} onChange={setIsShown} color={colors.lightText} />
            )}
          </View>
        </View>
      </View>
      {helperText ? (
        <ThemeText size="sm" color={colors.lightText}>
          {helperText}
        </ThemeText>
      ) : null}
      {error ? (
        <ThemeText size="sm" color={colors.error} style={styles.error} accessibilityLiveRegion="polite">
          {error}
        </ThemeText>
      ) : null}
    </View>
  );
}

const styleSheet = createStyleSheet(({ colors }) => ({
  field: { flexGrow: 1, marginBottom: 12 },
  frame: { borderWidth: 1, borderRadius: 6, paddingHorizontal: 4 },
  // Begins where the layout does, whatever its script.
  label: { alignSelf: 'flex-start', marginStart: 3, marginTop: 4 },
  line: { flexDirection: 'row', alignItems: 'center' },
  input: {
    flex: 1,
    height: 40,
    paddingHorizontal: 4,
    lineHeight: 20,
    fontFamily: scale.fontFamily.regular,
    color: colors.text,
    ...noFocusRing,
  },
  error: { textAlign: 'auto' },
}));
