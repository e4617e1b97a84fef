import type { BlockViewProps } from '@plovista/app/types';
import { paletteColor } from '@plovista/uikit/theme/paletteColor';
import { styles as tokens } from '@plovista/uikit/theme/styles';
import defaults from 'lodash/defaults';
import { useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { ThemeText } from '../text/ThemeText';
import { Caption } from './Caption';
import { fieldText } from './fieldText';
import { TextBox } from './TextBox';
import { useTypedText } from './useFormField';

interface Settings {
  /** "number", "email-address", "password", or "noContainer" for a field without room around it. */
  type?: string;
  leftIcon?: string;
  rightIcon?: string;
  label?: string;
  /** An entry of the palette. */
  status?: string;
  caption?: string;
  captionIcon?: string;
  /** Without it, the field shows what is typed. */
  value?: unknown;
  __plovistaCustomStyles?: {
    main_container?: StyleProp<ViewStyle>;
    container?: StyleProp<ViewStyle>;
    icon?: StyleProp<TextStyle>;
    input_text?: StyleProp<TextStyle>;
    floating_label?: StyleProp<ViewStyle>;
    floating_label_text?: StyleProp<TextStyle>;
  };
}

export interface UiKitInputAttributes extends Settings {
  /** The key of the page's state that gets the text. */
  name?: string;
  editable?: boolean;
  onChange?: TextInputProps['onChange'];
  autoCompleteType?: TextInputProps['autoComplete'];
}

export interface UiKitInputProps
  extends Settings,
    Partial<Pick<BlockViewProps, 'pageDispatch' | 'clientId'>> {
  attributes?: UiKitInputAttributes;
  /** Gets each change in place of the page's state. */
  onChangeText?: (text: string) => void;
}

const { color } = tokens;

/** A boxed field, whose label moves onto the border once it has been used. Also drawn by hand, with properties. */
export function UiKitInput({
  attributes = {},
  pageDispatch,
  clientId,
  onChangeText,
  ...props
}: UiKitInputProps) {
  const { name, editable, onChange, autoCompleteType = 'off' } = attributes;
  const settings: Settings = defaults({}, attributes, props);
  const { type, label, status, value, __plovistaCustomStyles: custom = {} } = settings;
  const [wasUsed, setWasUsed] = useState(false);
  const typed = useTypedText(value === undefined || value === null ? undefined : fieldText(value));
  const statusColor = paletteColor(color, status);
  const isReadOnly = editable === false;

  const change = (text = '') => {
    typed.setTyped(text);
    if (onChangeText) onChangeText(text);
    else if (name) pageDispatch?.({ type: 'SET_VALUE', name, value: text.trim() });
  };
  return (
    <View style={[type !== 'noContainer' && styles.room, custom.main_container]}>
      <TextBox
        type={type}
        label={label}
        leftIcon={settings.leftIcon}
        rightIcon={settings.rightIcon}
        iconColor={isReadOnly ? color.grey : (statusColor ?? color.demiDark)}
        iconStyle={custom.icon}
        style={[
          styles.box,
          { borderColor: statusColor ?? color.demiDark },
          isReadOnly && styles.readOnlyBox,
          custom.container,
        ]}
        textStyle={[isReadOnly && styles.readOnlyText, custom.input_text]}
        testID={clientId}
        value={typed.text}
        onChange={onChange}
        onChangeText={change}
        onFocus={() => setWasUsed(true)}
        editable={!isReadOnly}
        autoComplete={autoCompleteType}
      >
        {wasUsed && label ? (
          <View style={[styles.label, custom.floating_label]}>
            <ThemeText size="sm" color={statusColor ?? color.dark} style={custom.floating_label_text}>
              {label}
            </ThemeText>
          </View>
        ) : null}
      </TextBox>
      <Caption
        caption={settings.caption}
        captionIcon={settings.captionIcon}
        color={statusColor ?? color.dark}
        fontSize={tokens.font.size.nano}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  room: { paddingTop: 12, marginBottom: 12 },
  box: { height: 50, borderWidth: 1, borderRadius: tokens.spacing.nano },
  readOnlyBox: { backgroundColor: color.light, borderColor: color.grey },
  readOnlyText: { color: color.grey },
  label: {
    position: 'absolute',
    top: -11,
    start: 8,
    paddingHorizontal: 4,
    backgroundColor: '#FFFFFF',
    pointerEvents: 'none',
  },
});
