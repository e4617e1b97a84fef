import { type Control, type FieldValues, type Path, useController } from 'react-hook-form';
import { Field, type FieldProps } from './Field';

interface FormFieldProps<Values extends FieldValues> extends FieldProps {
  control: Control<Values>;
  name: Path<Values>;
}

/** A text of a form that a hook keeps. */
export function FormField<Values extends FieldValues>({
  control,
  name,
  ...fieldProps
}: FormFieldProps<Values>) {
  'use no memo'; // The form tells by the reading of its state what a field shows.
  const { field, fieldState } = useController({ control, name });
  return (
    <Field
      value={field.value ?? ''}
      onChangeText={field.onChange}
      onBlur={field.onBlur}
      ref={field.ref}
      error={fieldState.error?.message}
      {...fieldProps}
    />
  );
}
