/*
 * Draws the address form: country and province pickers first, then the text fields that the shop
 * has not hidden, then the save button. One list of field descriptions sets the order of drawing
 * and of focus, and the form hook supplies the shared control, the focus function and the submit.
 * The hidden fields go to that hook too, so the form logic knows what the shopper cannot fill in.
 */
import { useFresh } from '@plovista/core/hooks/drawing';
import type { AddressField } from '@plovista/shopify/hooks/address/addressSchema';
import { useAddressForm } from '@plovista/shopify/hooks/address/useAddressForm';
import type { InputProps } from '@plovista/ui/inputs/Input';
import { StyleSheet, View } from 'react-native';
import { InputFormItem } from '../forms/InputFormItem';
import { SubmitButton } from '../forms/SubmitButton';
import { StartText } from '../text/StartText';
import { CountryProvincePickers } from './CountryProvincePickers';
import type { EditedAddress } from './editedAddress';
import { getHiddenFields } from './hiddenFields';

/**
 * A field's name ties it to the form's values and also serves as React key, so it must be unique
 * in the list.
 */
interface Field extends Pick<InputProps, 'autoCapitalize' | 'autoComplete' | 'keyboardType'> {
  name: AddressField;
  label: string;
}

/**
 * The order here is the order on the screen and of the keyboard's next key. Country and province
 * are absent because the pickers handle them.
 */
const textFields: Field[] = [
  { name: 'firstName', label: 'First Name', autoComplete: 'given-name', autoCapitalize: 'words' },
  { name: 'lastName', label: 'Last Name', autoComplete: 'family-name', autoCapitalize: 'words' },
  { name: 'address1', label: 'Address', autoComplete: 'address-line1', autoCapitalize: 'words' },
  { name: 'address2', label: 'Apartment, suite, etc. (optional)', autoComplete: 'address-line2' },
  { name: 'city', label: 'City', autoCapitalize: 'words' },
  { name: 'zip', label: 'Zip/Postal Code', autoComplete: 'postal-code', autoCapitalize: 'characters' },
  { name: 'phone', label: 'Phone', autoComplete: 'tel', keyboardType: 'phone-pad' },
];

export function AddressForm({ address }: { address: EditedAddress }) {
  'use no memo'; // The form's state changes without a word to the compiler.
  const hiddenFields = useFresh(getHiddenFields);
  // The id travels beside the default values; for an address that starts as an empty object it is
  // undefined.
  const { control, setFocus, submitAddress, isLoading } = useAddressForm({
    defaultValues: address,
    id: address.id,
    hiddenFields,
  });
  // Filtered before the neighbours are looked up, so the focus never goes to a hidden field. With
  // address2 hidden, address1 leads straight to city.
  const shown = textFields.filter(({ name }) => !hiddenFields.includes(name));
  return (
    <View style={styles.form}>
      <CountryProvincePickers control={control} />
      <StartText size="lg" fontFamily="medium" accessibilityRole="header" style={styles.title}>
        Shipping Address
      </StartText>
      {shown.map((field, index) => {
        // Undefined after the last shown field, which then gets the done key and closes the
        // keyboard instead of moving on. With phone hidden, that is zip.
        const next = shown[index + 1];
        return (
          <InputFormItem
            key={field.name}
            control={control}
            {...field}
            returnKeyType={next ? 'next' : 'done'}
            submitBehavior={next ? 'submit' : 'blurAndSubmit'}
            onSubmitEditing={() => next && setFocus(next.name)}
          />
        );
      })}
      <SubmitButton title="Save Address" isLoading={isLoading} onPress={submitAddress} />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { padding: 16 },
  title: { marginTop: 8, marginBottom: 12 },
});
