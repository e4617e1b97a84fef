import { CheckBox } from '@plovista/ui/selection/CheckBox';
import { type Control, type FieldValues, type Path, useController } from 'react-hook-form';

interface CheckBoxFormItemProps<Values extends FieldValues> {
  control: Control<Values>;
  name: Path<Values>;
  label: string;
}

/** A yes or no of a form, with what is wrong with it. */
export function CheckBoxFormItem<Values extends FieldValues>({
  control,
  name,
  label,
}: CheckBoxFormItemProps<Values>) {
  'use no memo'; // The form tells by the reading of its state what a field shows.
  const { field, fieldState } = useController({ control, name });
  return (
    <CheckBox
      small
      label={label}
      value={field.value === true}
      onValueChange={field.onChange}
      error={fieldState.error?.message}
    />
  );
}
