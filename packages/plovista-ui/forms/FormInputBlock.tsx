import type { BlockViewProps } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import type { ActionRecord } from '@plovista/core/types';
import { useState } from 'react';
import { StyleSheet, type TextInputProps, View } from 'react-native';
import { ThemeText } from '../text/ThemeText';
import { Caption } from './Caption';
import { fieldText, isLocked, readMaxLength } from './fieldText';
import { TextBox } from './TextBox';
import {
  type FormFieldAttributes,
  useDefaultValue,
  useFocusChain,
  useFormValue,
  useTypedText,
} from './useFormField';

export interface FormInputAttributes extends FormFieldAttributes {
  type?: string;
  /** Locks the field when it is set: pages put the flag here that disables it. */
  editable?: boolean | string;
  leftIcon?: string;
  rightIcon?: string;
  label?: string;
  caption?: string;
  captionIcon?: string;
  defaultValue?: unknown;
  onChange?: TextInputProps['onChange'];
  autoCompleteType?: TextInputProps['autoComplete'];
  maxLength?: number | string;
  /** Runs once the field is full, such as a login with a code. */
  autoAction?: { plovistaAction?: ActionRecord };
}

export interface FormInputProps extends BlockViewProps<FormInputAttributes> {
  /** Of its line, its icons and its caption. */
  color?: string;
  isFramed?: boolean;
}

/** An outlined field of a form, with the label inside. */
export function FormInputBlock({
  attributes,
  coreDispatch,
  onAction,
  clientId,
  color,
  isFramed = true,
}: FormInputProps) {
  const { name, parentName = '_formData', type, label, defaultValue, autoAction } = attributes;
  const stored = useFormValue(attributes);
  const { text = '', setTyped } = useTypedText(fieldText(stored));
  const chain = useFocusChain(attributes, coreDispatch);
  const [isFocused, setIsFocused] = useState(false);
  const isReadOnly = isLocked(attributes.editable);
  const isRaised = isFocused || text !== '';
  const maxLength = readMaxLength(attributes.maxLength);

  const write = (value = '') => {
    setTyped(value);
    coreDispatch({ type: 'SET_VALUE', name, value: value.trim(), parent: parentName });
    if (!autoAction || value === '' || value.length !== maxLength) return;
    coreDispatch({ type: 'SET_VALUE', name: 'loadingButton', value: true });
    const { plovistaAction } = autoAction;
    if (plovistaAction)
      onAction?.(plovistaAction).catch((error) => logError('A full field’s action failed', error));
  };
  useDefaultValue(defaultValue, stored, (value) => write(fieldText(value)));

  return (
    <View style={type !== 'noContainer' && styles.room}>
      <TextBox
        {...chain}
        type={type}
        label={label}
        placeholder={isRaised ? '' : label}
        leftIcon={attributes.leftIcon}
        rightIcon={attributes.rightIcon}
        iconColor={isReadOnly ? '#A9AEB7' : (color ?? '#1B1B1B')}
        style={[
          styles.box,
          { borderColor: color ?? '#4F4F4F' },
          !isFramed && styles.unframedBox,
          isFocused && styles.focusedBox,
          isReadOnly && styles.readOnlyBox,
        ]}
        textStyle={isReadOnly && styles.readOnlyText}
        testID={clientId}
        value={text}
        onChange={attributes.onChange}
        onChangeText={write}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        editable={!isReadOnly}
        autoComplete={attributes.autoCompleteType ?? 'off'}
        maxLength={maxLength}
      >
        {isRaised && label ? (
          <ThemeText size="sm" style={styles.label}>
            {label}
          </ThemeText>
        ) : null}
      </TextBox>
      <Caption caption={attributes.caption} captionIcon={attributes.captionIcon} color={color} />
    </View>
  );
}

const styles = StyleSheet.create({
  room: { paddingTop: 8, marginBottom: 12 },
  box: { height: 54, borderWidth: 1, borderRadius: 4 },
  unframedBox: { borderWidth: 0 },
  focusedBox: { paddingTop: 8 },
  readOnlyBox: { backgroundColor: '#E9EDF1', borderColor: '#A9AEB7' },
  readOnlyText: { color: '#A9AEB7' },
  label: { position: 'absolute', top: 2, start: 12, pointerEvents: 'none' },
});
