import { usePageState } from '@plovista/core/state/pageState';
import type { CoreDispatch } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';
import isEqual from 'lodash/isEqual';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { TextInput, TextInputProps } from 'react-native';

export interface FormFieldAttributes {
  name?: string;
  /** The record of the page's state that holds the form. */
  parentName?: string;
  /** Where the keyboard's return key leads. */
  nextFieldName?: string;
}

/** A field's value in the form, which is a record of the page's state. */
export function useFormValue({ name = '', parentName = '_formData' }: FormFieldAttributes): unknown {
  return usePageState(({ [parentName]: form }) => (isRecord(form) ? form[name] : undefined));
}

/** Runs when the view appears, and whenever the page gives another value. */
export function useGivenValue(value: unknown, write: (value: unknown, isFirst: boolean) => void): void {
  const given = useRef<{ value: unknown }>(null);
  const writeLatest = useEffectEvent(write);
  useEffect(() => {
    // Templates make a new record each time, with the same in it.
    if (given.current && isEqual(given.current.value, value)) return;
    const isFirst = given.current === null;
    given.current = { value };
    writeLatest(value, isFirst);
  }, [value]);
}

/** Fills a field with what the page gives for it. One that only comes back to the screen keeps what was typed. */
export function useDefaultValue(value: unknown, stored: unknown, write: (value: unknown) => void): void {
  useGivenValue(value, (given, isFirst) => {
    if (!isFirst || given !== undefined || stored === undefined) write(given);
  });
}

/** A field's value in the form, which the page may give, and how the field writes it. */
export function useBoundValue(
  attributes: FormFieldAttributes & { defaultValue?: unknown },
  dispatch: CoreDispatch,
) {
  const { name, parentName = '_formData', defaultValue } = attributes;
  const stored = useFormValue(attributes);
  const write = (value: unknown) => dispatch({ type: 'SET_VALUE', name, value, parent: parentName });
  useDefaultValue(defaultValue, stored, write);
  return { stored, write };
}

/** Leads from field to field: the return key names the next one in the page's state, and that one takes the focus. */
export function useFocusChain({ name, nextFieldName }: FormFieldAttributes, coreDispatch: CoreDispatch) {
  const inputRef = useRef<TextInput>(null);
  const isCurrent = usePageState((state) => Boolean(name) && state.__currentFocus === name);
  // A field that appears takes no focus by itself.
  const wasCurrent = useRef(isCurrent);
  useEffect(() => {
    if (isCurrent && !wasCurrent.current) inputRef.current?.focus();
    wasCurrent.current = isCurrent;
  }, [isCurrent]);
  const keys: Pick<TextInputProps, 'returnKeyType' | 'onSubmitEditing'> = {
    returnKeyType: nextFieldName ? 'next' : undefined,
    onSubmitEditing: () => coreDispatch({ type: 'SET_VALUE', name: '__currentFocus', value: nextFieldName }),
  };
  return { inputRef, ...keys };
}

/** Forms keep a text without the blanks around it; the one between two words has to be typed all the same. */
export function useTypedText(kept: string | undefined) {
  const [typed, setTyped] = useState('');
  return { text: typed.trim() === kept?.trim() ? typed : kept, setTyped };
}
