/*
 * Draws a checkbox row for one field of a react-hook-form form, with the field's error message
 * below it. The value lives in the form, not here: a press hands the opposite value to
 * `field.onChange`, and `useController` renders the row again with what the form then holds.
 */
import { BaseText } from '@plovista/app/ui/BaseText';
import { BaseTouchable } from '@plovista/app/ui/BaseTouchable';
import { Icon } from '@plovista/app/ui/Icon';
import { type Control, type FieldValues, type Path, useController } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { colors, touchSize } from './look';

interface TickProps<Values extends FieldValues> {
  control: Control<Values>;
  /**
   * The type admits the paths of the form's values, but doesn't demand that the field is a
   * boolean.
   */
  name: Path<Values>;
  label: string;
}

/** A yes or no of a form that a hook keeps. */
export function Tick<Values extends FieldValues>({ control, name, label }: TickProps<Values>) {
  'use no memo'; // The form tells by the reading of its state what a field shows.
  const { field, fieldState } = useController({ control, name });
  // Anything but `true` counts as off, so a field that is still undefined shows an empty box, and
  // its first press stores `true`.
  const isOn = field.value === true;
  return (
    <View>
      <BaseTouchable
        accessibilityRole="checkbox"
        accessibilityLabel={label}
        aria-checked={isOn}
        onPress={() => field.onChange(!isOn)}
        style={styles.tick}
      >
        <Icon name={isOn ? 'check-square' : 'square'} color={colors.ink} />
        <BaseText color={colors.ink} style={styles.label}>
          {label}
        </BaseText>
      </BaseTouchable>
      {fieldState.error && (
        <BaseText size="sm" color={colors.clay} accessibilityLiveRegion="polite">
          {fieldState.error.message}
        </BaseText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tick: { minHeight: touchSize, flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flexShrink: 1 },
});
