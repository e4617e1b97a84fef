import { useFieldAlign } from '@plovista/app/theme/layoutDirection';
import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { type ReactNode, type Ref, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { noFocusRing } from '../inputs/noFocusRing';
import { RevealButton } from '../inputs/RevealButton';
import { styles as scale } from '../styles';

export interface TextBoxProps extends Omit<TextInputProps, 'style'> {
  inputRef?: Ref<TextInput>;
  /** What is typed: "number", "email-address" or "password"; any text otherwise. */
  type?: string;
  label?: string;
  leftIcon?: string;
  rightIcon?: string;
  iconColor: string;
  iconStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Lies over the box, such as a label that floats. */
  children?: ReactNode;
}

const keyboards: Record<string, Pick<TextInputProps, 'keyboardType' | 'textContentType'>> = {
  number: { keyboardType: 'phone-pad' },
  'email-address': { keyboardType: 'email-address', textContentType: 'emailAddress' },
  password: { textContentType: 'password' },
};

/** What the fields of forms have in common: the text between two icons, and an eye that reveals a password. */
export function TextBox({
  inputRef,
  type = '',
  label = '',
  placeholder = label,
  leftIcon,
  rightIcon,
  iconColor,
  iconStyle,
  style,
  textStyle,
  children,
  ...fieldProps
}: TextBoxProps) {
  const translate = useTranslate();
  const textAlign = useFieldAlign();
  const [isShown, setIsShown] = useState(false);
  const isPassword = type === 'password';
  return (
    <View style={[styles.box, style]}>
      <Icon name={leftIcon} size={18} color={iconColor} style={[styles.leftIcon, iconStyle]} />
      <TextInput
        accessibilityLabel={translate(label)}
        placeholder={translate(placeholder)}
        placeholderTextColor="#868E96"
        autoCapitalize="none"
        secureTextEntry={isPassword && !isShown}
        {...(Object.hasOwn(keyboards, type) && keyboards[type])}
        {...fieldProps}
        ref={inputRef}
        style={[styles.text, { textAlign }, textStyle]}
      />
      <Icon name={rightIcon} size={18} color={iconColor} style={[styles.rightIcon, iconStyle]} />
      {isPassword && <RevealButton isShown={isShown} onChange={setIsShown} color={iconColor} size={18} />}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', backgroundColor: '#FFFFFF' },
  text: {
    flex: 1,
    alignSelf: 'stretch',
    paddingHorizontal: 12,
    paddingVertical: 0,
    fontSize: scale.size.base,
    fontFamily: scale.fontFamily.regular,
    color: '#1B1B1B',
    ...noFocusRing,
  },
  leftIcon: { marginStart: 12 },
  rightIcon: { marginEnd: 12 },
});
