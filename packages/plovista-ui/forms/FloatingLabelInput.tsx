import type { BlockViewProps } from '@plovista/app/types';
import { useState } from 'react';
import { StyleSheet, type TextInputProps, View } from 'react-native';
import { paletteColor } from '../base/theme/paletteColor';
import { styles as tokens } from '../base/theme/styles';
import { noFocusRing } from '../inputs/noFocusRing';
import { ThemeText } from '../text/ThemeText';
import { Caption } from './Caption';
import { fieldText, isLocked, readMaxLength } from './fieldText';
import { TextBox } from './TextBox';
import { type FormFieldAttributes, useBoundValue, useFocusChain } from './useFormField';

export interface FloatingLabelInputAttributes extends FormFieldAttributes {
  type?: string;
  disabled?: boolean | string;
  leftIcon?: string;
  rightIcon?: string;
  label?: string;
  status?: string;
  caption?: string;
  captionIcon?: string;
  defaultValue?: unknown;
  noOutline?: boolean;
  onChange?: TextInputProps['onChange'];
  autoCompleteType?: TextInputProps['autoComplete'];
  maxLength?: number | string;
}

const { color } = tokens;

/** An underlined field of a form, whose label rises above the text. */
export function FloatingLabelInput({
  attributes,
  coreDispatch,
  clientId,
}: BlockViewProps<FloatingLabelInputAttributes>) {
  const { type, label, maxLength } = attributes;
  const { stored, write } = useBoundValue(attributes, coreDispatch);
  const text = fieldText(stored);
  const chain = useFocusChain(attributes, coreDispatch);
  const [isFocused, setIsFocused] = useState(false);
  const statusColor = paletteColor(color, attributes.status);
  const isReadOnly = isLocked(attributes.disabled);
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
        iconColor={isReadOnly ? color.grey : (statusColor ?? color.demiDark)}
        style={[
          styles.box,
          attributes.noOutline === true && styles.noOutline,
          { borderBottomColor: statusColor ?? (isFocused ? color.demiDark : color.grey) },
          isReadOnly && styles.readOnlyBox,
        ]}
        textStyle={[styles.text, isReadOnly && styles.readOnlyText]}
        testID={clientId}
        value={text}
        onChange={attributes.onChange}
        onChangeText={write}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        editable={!isReadOnly}
        autoComplete={attributes.autoCompleteType ?? 'off'}
        maxLength={readMaxLength(maxLength)}
      >
        {isRaised && label ? (
          <View style={[styles.label, isReadOnly && styles.readOnlyLabel]}>
            <ThemeText size="sm" color={statusColor ?? color.dark}>
              {label}
            </ThemeText>
          </View>
        ) : null}
      </TextBox>
      <Caption
        caption={attributes.caption}
        captionIcon={attributes.captionIcon}
        color={statusColor ?? color.dark}
        fontSize={tokens.font.size.nano}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  room: { paddingTop: 8, marginBottom: 12 },
  box: { height: 50, borderBottomWidth: 1 },
  noOutline: noFocusRing,
  text: { paddingHorizontal: 4 },
  readOnlyBox: { backgroundColor: color.light },
  readOnlyText: { color: color.grey },
  label: {
    position: 'absolute',
    top: -2,
    start: -3,
    paddingHorizontal: 7,
    backgroundColor: '#FFFFFF',
    pointerEvents: 'none',
  },
  readOnlyLabel: { backgroundColor: 'transparent' },
});
