import type { BlockViewProps } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import type { ActionRecord } from '@plovista/core/types';
import { StyleSheet } from 'react-native';
import { fieldText, isLocked, readMaxLength } from './fieldText';
import { LabelledField, type LabelledFieldAttributes } from './LabelledField';
import { useDefaultValue, useFormValue, useTypedText } from './useFormField';

export interface FormInputAttributes extends LabelledFieldAttributes {
  /** Locks the field when it is set: pages put the flag here that disables it. */
  editable?: boolean | string;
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
  const { name, parentName = '_formData', defaultValue, autoAction } = attributes;
  const stored = useFormValue(attributes);
  const { text = '', setTyped } = useTypedText(fieldText(stored));
  const isReadOnly = isLocked(attributes.editable);

  const write = (value = '') => {
    setTyped(value);
    coreDispatch({ type: 'SET_VALUE', name, value: value.trim(), parent: parentName });
    if (!autoAction || value === '' || value.length !== readMaxLength(attributes.maxLength)) return;
    coreDispatch({ type: 'SET_VALUE', name: 'loadingButton', value: true });
    const { plovistaAction } = autoAction;
    if (plovistaAction)
      onAction?.(plovistaAction).catch((error) => logError('A full field’s action failed', error));
  };
  useDefaultValue(defaultValue, stored, (value) => write(fieldText(value)));

  return (
    <LabelledField
      attributes={attributes}
      coreDispatch={coreDispatch}
      clientId={clientId}
      text={text}
      write={write}
      isReadOnly={isReadOnly}
      iconColor={isReadOnly ? '#A9AEB7' : (color ?? '#1B1B1B')}
      style={[
        styles.box,
        { borderColor: color ?? '#4F4F4F' },
        !isFramed && styles.unframedBox,
        isReadOnly && styles.readOnlyBox,
      ]}
      focusedStyle={styles.focusedBox}
      textStyle={isReadOnly && styles.readOnlyText}
      labelStyle={styles.label}
      captionColor={color}
    />
  );
}

const styles = StyleSheet.create({
  box: { height: 54, borderWidth: 1, borderRadius: 4 },
  unframedBox: { borderWidth: 0 },
  focusedBox: { paddingTop: 8 },
  readOnlyBox: { backgroundColor: '#E9EDF1', borderColor: '#A9AEB7' },
  readOnlyText: { color: '#A9AEB7' },
  label: { top: 2, start: 12 },
});
