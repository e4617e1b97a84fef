/*
 * Lets the shopper write a note to the order, holding the text locally while typing and handing it
 * to the cart's hook on leaving the field.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { useState } from 'react';
import { View } from 'react-native';
import { useOrderNote } from '../hooks/cart/useOrderNote';
import { Field } from './Field';
import { formStyle } from './look';

/** Kept when the shopper goes on to something else. */
export function OrderNote({ onAction }: BlockViewProps) {
  const { note, setOrderNote } = useOrderNote({ onAction, fromCart: true });
  // Typing changes this copy alone. On blur it is compared with the note, so leaving the field
  // untouched sends nothing.
  const [typed, setTyped] = useState(note);
  return (
    <View style={formStyle}>
      <Field
        label="A word to the workroom"
        value={typed}
        onChangeText={setTyped}
        onBlur={() => void (typed !== note && setOrderNote(typed))}
      />
    </View>
  );
}
