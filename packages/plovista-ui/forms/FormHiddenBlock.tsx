import type { BlockViewProps } from '@plovista/app/types';
import { useGivenValue } from './useFormField';

/** Puts a value into the page's form that nobody types, such as the id of an address. */
export function FormHiddenBlock({
  attributes: { name, value },
  coreDispatch,
}: BlockViewProps<{ name?: string; value?: unknown }>) {
  useGivenValue(value, (given) =>
    coreDispatch({ type: 'SET_VALUE', name, value: given, parent: '_formData' }),
  );
  return null;
}
