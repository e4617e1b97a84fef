import type { FieldValues, Path, UseFormSetFocus } from 'react-hook-form';

/** Has the keyboard's return key lead to another field of the form. */
export const leadTo = <Values extends FieldValues>(setFocus: UseFormSetFocus<Values>, name: Path<Values>) =>
  ({ returnKeyType: 'next', submitBehavior: 'submit', onSubmitEditing: () => setFocus(name) }) as const;
