import type { CoreDispatch } from '@plovista/core/types';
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
import type { TextLooks } from '../types';
import { Caption } from './Caption';
import { readMaxLength } from './fieldText';
import { TextBox } from './TextBox';
import { type FormFieldAttributes, useFocusChain } from './useFormField';

/** What every field of a form reads of its block. */
export interface LabelledFieldAttributes extends FormFieldAttributes {
  type?: string;
  leftIcon?: string;
  rightIcon?: string;
  label?: string;
  caption?: string;
  captionIcon?: string;
  defaultValue?: unknown;
  onChange?: TextInputProps['onChange'];
  autoCompleteType?: TextInputProps['autoComplete'];
  maxLength?: number | string;
}

export type FieldLooks = TextLooks<'label' | 'caption'>;

interface LabelledFieldProps {
  attributes: LabelledFieldAttributes;
  coreDispatch: CoreDispatch;
  clientId?: string;
  text: string;
  write(text: string): void;
  isReadOnly: boolean;
  iconColor: string;
  style: StyleProp<ViewStyle>;
  focusedStyle: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  labelStyle: StyleProp<ViewStyle>;
  labelColor?: string;
  captionColor?: string;
  captionSize?: number;
  looks?: FieldLooks;
}

/** A field with a caption below it, whose label makes room for the text. */
export function LabelledField({ attributes, coreDispatch, clientId, text, ...look }: LabelledFieldProps) {
  const { type, label, caption, captionIcon } = attributes;
  const chain = useFocusChain(attributes, coreDispatch);
  const [isFocused, setIsFocused] = useState(false);
  const isRaised = isFocused || text !== '';
  return (
    <View style={type !== 'noContainer' && styles.room}>
      <TextBox
        {...chain}
        type={type}
        label={label}
        placeholder={isRaised ? '' : label}
        leftIcon={attributes.leftIcon}
        rightIcon={attributes.rightIcon}
        iconColor={look.iconColor}
        style={[look.style, isFocused && look.focusedStyle]}
        textStyle={look.textStyle}
        testID={clientId}
        value={text}
        onChange={attributes.onChange}
        onChangeText={look.write}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        editable={!look.isReadOnly}
        autoComplete={attributes.autoCompleteType ?? 'off'}
        maxLength={readMaxLength(attributes.maxLength)}
      >
        {isRaised && label ? (
          <View style={[styles.label, look.labelStyle]}>
            <ThemeText size="sm" color={look.labelColor} style={look.looks?.label}>
              {label}
            </ThemeText>
          </View>
        ) : null}
      </TextBox>
      <Caption
        caption={caption}
        captionIcon={captionIcon}
        color={look.captionColor}
        fontSize={look.captionSize}
        style={look.looks?.caption}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  room: { paddingTop: 8, marginBottom: 12 },
  label: { position: 'absolute', pointerEvents: 'none' },
});
