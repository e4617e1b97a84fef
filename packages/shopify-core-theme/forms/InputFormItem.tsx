import type { InputProps } from '@plovista/ui/inputs/Input';
import { OutlinedInput } from '@plovista/ui/inputs/OutlinedInput';
import { type Control, type FieldValues, type Path, useController } from 'react-hook-form';

export interface InputFormItemProps<Values extends FieldValues> extends InputProps {
  control: Control<Values>;
  name: Path<Values>;
  label: string;
}

/** A text of a form, with what is wrong with it. */
export function InputFormItem<Values extends FieldValues>({
  control,
  name,
  label,
  ...inputProps
}: InputFormItemProps<Values>) {
  'use no memo'; // The form tells by the reading of its state what a field shows.
  const { field, fieldState } = useController({ control, name });
  return (
    <OutlinedInput
      autoCapitalize="none"
      placeholder={label}
      value={field.value ?? ''}
      onChange={field.onChange}
      onBlur={field.onBlur}
      inputRef={field.ref}
      error={fieldState.error?.message}
      {...inputProps}
    />
  );
}
