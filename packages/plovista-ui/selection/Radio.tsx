/*
 * Draws a group of options, marks the chosen one and keeps that choice in its own state. A press
 * stores the option's value and then hands value and label to the caller. What is marked is worked
 * out on each render by comparing values, not positions, so two options that stand for the same
 * record are marked together.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { ThemeText } from '../text/ThemeText';
import { AppTouchable } from '../touchable/AppTouchable';

type Id = string | number;
type RadioValue = string | object;

export interface RadioOption<Value extends RadioValue> {
  label: string;
  value: Value;
  /**
   * Serves as the React key, with the index in its place when it is missing. What is marked goes
   * by the id inside `value`, not by this one.
   */
  id?: Id;
  testId?: string;
}

export interface RadioProps<Value extends RadioValue> {
  options: RadioOption<Value>[];
  onPress: (value: Value, label: string) => void;
  /** What is chosen at first; else it is the first option. */
  initialSelectedValue?: Value;
  /**
   * Needs the form # and six digits, since the ring of an option that isn't chosen adds `40` as
   * its alpha: #000000 becomes #00000040, about a quarter opaque.
   */
  color?: string;
  textStyles?: StyleProp<TextStyle>;
}

/**
 * Gives undefined for strings and for objects without an id, which leaves them to be compared by
 * identity. `isSame` also passes over falsy ids, so two separate records with id 0 stay two
 * choices.
 */
const idOf = (value: unknown): unknown =>
  typeof value === 'object' && value !== null && 'id' in value ? value.id : undefined;

/** Records stand for the same choice when they have the same id. */
const isSame = (value: unknown, other: unknown): boolean =>
  value === other || (Boolean(idOf(value)) && idOf(value) === idOf(other));

/** One of several. */
export function Radio<Value extends RadioValue>({
  options,
  onPress,
  initialSelectedValue,
  color = '#000000',
  textStyles,
}: RadioProps<Value>) {
  // The starting value is read on the first render only, and `onPress` isn't called for it. With
  // no options it is undefined, and nothing is marked.
  const [selected, setSelected] = useState(initialSelectedValue ?? options[0]?.value);
  return (
    <View accessibilityRole="radiogroup">
      {options.map(({ id, label, value, testId }, index) => {
        const isSelected = isSame(value, selected);
        return (
          <AppTouchable
            key={id ?? index}
            testID={testId ?? `radio-option-${index}`}
            accessibilityRole="radio"
            aria-checked={isSelected}
            onPress={() => {
              setSelected(value);
              onPress(value, label);
            }}
            style={styles.option}
          >
            <View style={[styles.ring, { borderColor: isSelected ? color : `${color}40` }]}>
              {isSelected && <View style={[styles.dot, { backgroundColor: color }]} />}
            </View>
            <ThemeText size="md" style={[styles.label, textStyles]}>
              {label}
            </ThemeText>
          </AppTouchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  option: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 6 },
  ring: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 10,
  },
  dot: { width: 12.5, height: 12.5, borderRadius: 6.25 },
  label: { flexShrink: 1, lineHeight: 18 },
});
