/*
 * Draws a shipping form from three lists of field descriptions, with two selects and a button
 * placed around them. A helper turns a list into inputs, whose texts lie together in one record
 * under their labels. A change writes to that record, and the next render hands the text back to
 * its input.
 */
import { Icon } from '@plovista/app/ui/Icon';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '../buttons/Button';
import { DropSelect } from '../inputs/DropSelect';
import { Input, type InputProps } from '../inputs/Input';
import { ThemeText } from '../text/ThemeText';

/**
 * `label` is caption, React key, end of the placeholder and key of the typed text, so two fields
 * with the same label would share one text.
 */
type Field = Pick<InputProps, 'autoComplete' | 'keyboardType'> & { label: string };

const nameAndStreet: Field[] = [
  { label: 'First Name', autoComplete: 'given-name' },
  { label: 'Last Name', autoComplete: 'family-name' },
  { label: 'Address Line 1', autoComplete: 'address-line1' },
];

/**
 * Apart from the first list because the hint row stands between them.
 */
const contactAndCity: Field[] = [
  { label: 'Address Line 2', autoComplete: 'address-line2' },
  { label: 'Email', autoComplete: 'email', keyboardType: 'email-address' },
  { label: 'Phone', autoComplete: 'tel', keyboardType: 'phone-pad' },
  { label: 'City' },
];

const pinCode: Field[] = [{ label: 'Pin Code', autoComplete: 'postal-code' }];

/** A fixed form for a shipping address, which keeps what is typed to itself. */
export function EditAddress({ onSubmit }: { onSubmit?: () => void }) {
  const [texts, setTexts] = useState<Record<string, string>>({});
  // Each change builds on `current`, so quick changes in a row keep each other's texts. After
  // "Pune" is typed under City the record is { City: 'Pune' }, and labels not yet in it show an
  // empty text.
  const inputs = (fields: Field[]) =>
    fields.map(({ label, ...field }) => (
      <Input
        key={label}
        {...field}
        label={label}
        placeholder={`Enter ${label}`}
        value={texts[label] ?? ''}
        onChange={(text) => setTexts((current) => ({ ...current, [label]: text }))}
      />
    ));
  // With `handled`, a tap on the button counts even while the keyboard is open; by default that
  // tap would just close the keyboard.
  return (
    <View style={styles.block}>
      <ScrollView contentContainerStyle={styles.form} keyboardShouldPersistTaps="handled">
        <ThemeText size="sm" color="#868E96">
          *Required fields.
        </ThemeText>
        <View style={styles.heading}>
          <View style={styles.step}>
            <ThemeText color={blue}>1</ThemeText>
          </View>
          <ThemeText fontFamily="medium" color={blue}>
            Shipping Address
          </ThemeText>
        </View>
        {inputs(nameAndStreet)}
        <View style={styles.hint}>
          <Icon name="plus" size={12} color={blue} />
          <ThemeText color={blue}>Street Address 2 (Optional)</ThemeText>
        </View>
        {inputs(contactAndCity)}
        <DropSelect attributes={{ label: 'State' }} />
        <DropSelect attributes={{ label: 'Country' }} />
        {inputs(pinCode)}
        <Button
          title="Deliver Here"
          size="lg"
          color="#1E232C"
          buttonStyle={styles.submit}
          onPress={onSubmit}
        />
      </ScrollView>
    </View>
  );
}

/**
 * Stands before `styles`, which reads it while the module loads; the component reads it later,
 * when it renders.
 */
const blue = '#3280FE';

const styles = StyleSheet.create({
  block: { flexShrink: 1, backgroundColor: '#FFFFFF' },
  form: { paddingHorizontal: 16, paddingTop: 12, paddingBottom: 18 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 6, marginBottom: 12 },
  step: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: blue,
    borderRadius: 4,
  },
  hint: { flexDirection: 'row', alignItems: 'center', gap: 4, marginBottom: 12 },
  submit: { padding: 12, borderRadius: 6 },
});
