import type { FieldValues } from 'react-hook-form';
import { type ObjectSchema, string, ValidationError } from 'yup';

interface Fault {
  type: string;
  message: string;
}

export type CheckedForm<Values> =
  | { values: Values; errors: Record<string, never> }
  | { values: Record<string, never>; errors: Record<string, Fault> };

/** Gives the fields that have a rule, or what is wrong: for each field the first rule that it breaks. */
export async function checkForm<Values extends FieldValues>(
  rules: ObjectSchema<Values>,
  form: unknown,
): Promise<CheckedForm<Values>> {
  try {
    const values = await rules.validate(form, { abortEarly: false, stripUnknown: true });
    return { values: values as Values, errors: {} };
  } catch (error) {
    if (!(error instanceof ValidationError)) throw error;
    const errors: Record<string, Fault> = {};
    for (const { path = '', type = '', message } of error.inner) errors[path] ??= { type, message };
    return { values: {}, errors };
  }
}

/** A text that has to be given. One that was typed and removed again counts as given, and breaks a later rule. */
export const givenText = (missing: string) => string().defined(missing).nonNullable(missing);

/** A text that holds more than blanks. */
export const filledText = (missing: string) => string().trim().required(missing);
