import type { BlockViewProps } from '@plovista/app/types';
import { StyleSheet } from 'react-native';
import { paletteColor } from '../base/theme/paletteColor';
import { styles as tokens } from '../base/theme/styles';
import { noFocusRing } from '../inputs/noFocusRing';
import { fieldText, isLocked } from './fieldText';
import { type FieldLooks, LabelledField, type LabelledFieldAttributes } from './LabelledField';
import { useBoundValue } from './useFormField';

export interface FloatingLabelInputAttributes extends LabelledFieldAttributes {
  disabled?: boolean | string;
  status?: string;
  noOutline?: boolean;
}

interface FloatingLabelInputProps extends BlockViewProps<FloatingLabelInputAttributes> {
  looks?: FieldLooks;
}

const { color } = tokens;

/** An underlined field of a form, whose label rises above the text. */
export function FloatingLabelInput({ attributes, coreDispatch, clientId, looks }: FloatingLabelInputProps) {
  const { stored, write } = useBoundValue(attributes, coreDispatch);
  const statusColor = paletteColor(color, attributes.status);
  const isReadOnly = isLocked(attributes.disabled);
  return (
    <LabelledField
      attributes={attributes}
      coreDispatch={coreDispatch}
      clientId={clientId}
      text={fieldText(stored)}
      write={write}
      isReadOnly={isReadOnly}
      iconColor={isReadOnly ? color.grey : (statusColor ?? color.demiDark)}
      style={[
        styles.box,
        attributes.noOutline === true && styles.noOutline,
        { borderBottomColor: statusColor ?? color.grey },
        isReadOnly && styles.readOnlyBox,
      ]}
      focusedStyle={{ borderBottomColor: statusColor ?? color.demiDark }}
      textStyle={[styles.text, isReadOnly && styles.readOnlyText]}
      labelStyle={[styles.label, isReadOnly && styles.readOnlyLabel]}
      labelColor={statusColor ?? color.dark}
      captionColor={statusColor ?? color.dark}
      captionSize={tokens.font.size.nano}
      looks={looks}
    />
  );
}

const styles = StyleSheet.create({
  box: { height: 50, borderBottomWidth: 1 },
  noOutline: noFocusRing,
  text: { paddingHorizontal: 4 },
  readOnlyBox: { backgroundColor: color.light },
  readOnlyText: { color: color.grey },
  label: { top: -2, start: -3, paddingHorizontal: 7, backgroundColor: '#FFFFFF' },
  readOnlyLabel: { backgroundColor: 'transparent' },
});
