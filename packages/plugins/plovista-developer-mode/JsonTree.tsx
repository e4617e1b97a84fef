/*
 * Draws a value as a tree by rendering itself for each entry. Every branch starts closed and draws
 * its entries only while open, so closing one also forgets what was open inside it.
 */
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * The typeof null is 'object' too, so it is ruled out and drawn as a leaf. Lists count as
 * branches, with their indexes as names.
 */
const isBranch = (value: unknown): value is object => typeof value === 'object' && value !== null;

/** A value of JSON; records and lists open at a press. */
export function JsonTree({ name, value }: { name: string; value: unknown }) {
  const [isOpen, setIsOpen] = useState(false);
  if (!isBranch(value)) {
    // JSON.stringify keeps the quotes, so "1" and 1 look different.
    return <ThemeText style={styles.leaf}>{[`${name}:`, JSON.stringify(value)]}</ThemeText>;
  }
  const entries = Object.entries(value);
  return (
    <View>
      <AppTouchable onPress={() => setIsOpen(!isOpen)} aria-expanded={isOpen} style={styles.branch}>
        <ThemeText fontFamily="medium">{`${isOpen ? '−' : '+'} ${name}: ${entries.length}`}</ThemeText>
      </AppTouchable>
      {isOpen && (
        <View style={styles.inner}>
          {entries.map(([key, entry]) => (
            <JsonTree key={key} name={key} value={entry} />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  branch: { minHeight: 44, justifyContent: 'center' },
  inner: { paddingStart: 16 },
  leaf: { paddingVertical: 4 },
});
