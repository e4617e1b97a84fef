import type { BlockViewProps } from '@plovista/app/types';
import { isRecord } from '@plovista/platform/isRecord';
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ThemeText } from '../text/ThemeText';
import { fieldText } from './fieldText';
import { PhoneNumberField } from './phone/PhoneNumberField';
import { type FormFieldAttributes, useBoundValue } from './useFormField';

export interface PhoneInputAttributes extends Pick<FormFieldAttributes, 'name' | 'parentName'> {
  /** A number, or a record as this block writes it. */
  defaultValue?: unknown;
  disabled?: unknown;
  __plovistaCustomStyles?: { input?: { container?: StyleProp<ViewStyle> } };
}

const frameColor = '#212121';

/** A phone number of a form, as {`phone`: what was typed, `formated`: the same with its calling code}. */
export function PhoneInputBlock({
  attributes,
  coreDispatch,
  clientId,
}: BlockViewProps<PhoneInputAttributes>) {
  const { defaultValue, disabled, __plovistaCustomStyles } = attributes;
  const { stored, write } = useBoundValue(attributes, coreDispatch);

  const frame = [styles.frame, __plovistaCustomStyles?.input?.container];
  if (disabled) {
    const shown = isRecord(defaultValue) ? fieldText(defaultValue.formated) : '';
    return (
      <View style={[styles.shown, frame]}>
        <ThemeText testId={clientId}>{shown}</ThemeText>
      </View>
    );
  }
  return (
    <PhoneNumberField
      testID={clientId}
      value={fieldText(isRecord(stored) ? stored.phone : stored)}
      onChange={(phone, formated) => write({ phone, formated })}
      lineColor={frameColor}
      style={frame}
    />
  );
}

const styles = StyleSheet.create({
  frame: {
    width: '100%',
    height: Platform.OS === 'ios' ? 54 : 50,
    marginBottom: 20,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: frameColor,
  },
  shown: { justifyContent: 'center', paddingHorizontal: 12, backgroundColor: '#E9EDF1' },
});
