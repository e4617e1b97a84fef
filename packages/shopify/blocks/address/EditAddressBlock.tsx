/*
 * Draws the address form from lists of field descriptions, with drop-downs for country and state
 * among the text inputs. `useAddAddress` holds the values: inputs read `formData` and write
 * through `updateForm`. The button passes the whole `formData` to `addNewAddress`, whether the
 * address is new or saved. Inputs are also remembered by field name, so that the return key can
 * lead from one to the next.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { useFresh } from '@plovista/core/hooks/drawing';
import { Button } from '@plovista/ui/buttons/Button';
import { DropSelect } from '@plovista/ui/inputs/DropSelect';
import { Input, type InputProps } from '@plovista/ui/inputs/Input';
import { useRef } from 'react';
import { ScrollView, StyleSheet, type TextInput, View } from 'react-native';
import { shopConfig } from '../../data/shop/shopConfig';
import type { AddressLike, MailingAddressInput } from '../../hooks/address/addressRecord';
import { useAddAddress } from '../../hooks/address/useAddAddress';

/**
 * Names of the text inputs only. `country` and `province` have drop-downs instead, and `id` and
 * `company` have no field in this form.
 */
type FieldName = Exclude<keyof MailingAddressInput, 'id' | 'company' | 'country' | 'province'>;

interface Field extends Pick<InputProps, 'autoComplete' | 'keyboardType' | 'label' | 'placeholder'> {
  name: FieldName;
  /** Where the keyboard's return key leads; the last field closes it. */
  next?: FieldName;
}

/**
 * Apart from the other fields because these two share a row. The `next` links run across all three
 * lists: first name, last name, both address lines, email, phone, city, pin code. Moving or adding
 * a field means mending the link that leads to it.
 */
const names: Field[] = [
  {
    name: 'firstName',
    label: 'First Name',
    placeholder: 'Enter First Name',
    autoComplete: 'given-name',
    next: 'lastName',
  },
  {
    name: 'lastName',
    label: 'Last Name',
    placeholder: 'Enter Last Name',
    autoComplete: 'family-name',
    next: 'address1',
  },
];

/**
 * The last link goes from `city` straight to `zip`, past the state drop-down drawn between them,
 * because only text inputs can be focused this way.
 */
const streetAndContact: Field[] = [
  {
    name: 'address1',
    label: 'Address',
    placeholder: 'Enter Address',
    autoComplete: 'address-line1',
    next: 'address2',
  },
  {
    name: 'address2',
    label: 'Address',
    placeholder: 'Apartment, suite, etc. (optional)',
    autoComplete: 'address-line2',
    next: 'email',
  },
  {
    name: 'email',
    label: 'Email',
    placeholder: 'Enter Email',
    autoComplete: 'email',
    keyboardType: 'email-address',
    next: 'phone',
  },
  {
    name: 'phone',
    label: 'Phone',
    placeholder: 'Enter Phone',
    autoComplete: 'tel',
    keyboardType: 'phone-pad',
    next: 'city',
  },
  { name: 'city', label: 'City', placeholder: 'Enter City', next: 'zip' },
];

/**
 * A list of its own because it is drawn below the state drop-down. Having no `next`, its return
 * key says `done` and closes the keyboard.
 */
const pinCode: Field[] = [
  {
    name: 'zip',
    label: 'Pin Code',
    placeholder: 'Enter Pin Code',
    autoComplete: 'postal-code',
    keyboardType: 'number-pad',
  },
];

/** The form for a new address, or for the saved one that its page was opened with. */
export function EditAddressBlock({ blockData, onAction }: Pick<BlockViewProps, 'blockData' | 'onAction'>) {
  // Without block data `address` is undefined, and the hook gets no saved address to begin with.
  const { address } = (blockData ?? {}) as { address?: AddressLike };
  const form = useAddAddress({ onAction, address });
  const { formData, updateForm, statesList, countriesListFn, isEditAddress } = form;
  // A ref and not state, since remembering an input must not cause another drawing. Entries can be
  // absent or `null`, hence the optional call before `focus`.
  const inputs = useRef<Partial<Record<FieldName, TextInput | null>>>({});
  // The countries come with the shop's details, which may arrive later than the page.
  shopConfig.useValue();
  // The value returned by `useValue` above goes unused; the list itself is read through
  // `countriesListFn`.
  const countries = useFresh(countriesListFn);

  // Called as a plain function on purpose: a component defined in here would be a new type at each
  // drawing, so React would mount the inputs again and typing would lose the focus. `name` and
  // `next` are taken out before the rest is spread onto the input. With a `next`, `submit` keeps
  // the keyboard up while the focus moves on.
  const draw = (fields: Field[]) =>
    fields.map(({ name, next, ...field }) => (
      <Input
        key={name}
        {...field}
        value={formData[name]}
        onChange={(text) => updateForm(name, text)}
        autoCapitalize={name === 'email' ? 'none' : undefined}
        returnKeyType={next ? 'next' : 'done'}
        submitBehavior={next ? 'submit' : 'blurAndSubmit'}
        onSubmitEditing={() => next && inputs.current[next]?.focus()}
        inputRef={(input) => {
          inputs.current[name] = input;
        }}
      />
    ));

  // With `handled`, a tap on a button reaches it while the keyboard is open, instead of only
  // closing the keyboard.
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.form} keyboardShouldPersistTaps="handled">
      <DropSelect
        attributes={{
          label: 'Country',
          selectList: countries,
          value: formData.country,
          setValueIfOnlyOne: true,
          // Only the option's `value` goes into the form. The states on offer are not worked out
          // here; `statesList` comes from the hook, like `formData`.
          onChange: ({ value }) => updateForm('country', value),
        }}
      />
      <View style={styles.names}>
        {names.map((field) => (
          <View key={field.name} style={styles.name}>
            {draw([field])}
          </View>
        ))}
      </View>
      {draw(streetAndContact)}
      <DropSelect
        attributes={{
          label: 'State | province',
          selectList: statesList,
          value: formData.province,
          setValueIfOnlyOne: true,
          // Stored under `province`, the key the hook's form uses, although the label offers both
          // words.
          onChange: ({ value }) => updateForm('province', value),
        }}
      />
      {draw(pinCode)}
      <Button
        title={isEditAddress ? 'Update Address' : 'Add Address'}
        size="lg"
        color="#1E232C"
        isLoading={form.isAddAddressLoading}
        onPress={() => void form.addNewAddress(formData)}
      />
    </ScrollView>
  );
}

/**
 * `flex: 1` on `name` gives both name fields an equal share of their row, whatever their text.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#FFFFFF' },
  form: { padding: 16, paddingBottom: 32 },
  names: { flexDirection: 'row', gap: 12 },
  name: { flex: 1 },
});
