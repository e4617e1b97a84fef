/*
 * Lays out check boxes, a radio group and two selects on one white page, in states such as small,
 * disabled and marked with an error. Only the gift box and the size select are tied to state here:
 * each gets its value from a hook and hands the new one to its setter. The other check boxes get
 * at most a fixed value and no handler, and the radio group's handler does nothing, so a choice
 * made there does not reach this component.
 */
import { CheckBox, ControlledCheckBox } from '@plovista/ui/selection/CheckBox';
import { Radio } from '@plovista/ui/selection/Radio';
import { Select } from '@plovista/ui/selection/Select';
import { useState } from 'react';
import { View } from 'react-native';

/**
 * Label and value are the same string, so `size` holds what the shopper reads, for instance '40'.
 */
const sizes = ['38', '40', '42', 'Made to your own measurements'].map((label) => ({ label, value: label }));
/**
 * One short address and one long one without a space in it, to show how a row copes with either.
 */
const addresses = ['ada@halvorn.example', 'the.other.address.of.ada.lovelace@a-very-long-name.example'];

/** Where the shopper says yes or no, or picks one of several. */
export function Selection() {
  const [isWrapped, setIsWrapped] = useState(false);
  const [size, setSize] = useState('');
  return (
    <View style={{ padding: 16, gap: 20, backgroundColor: '#FFFFFF' }}>
      <View>
        <CheckBox label="Keep my measurements" value />
        <CheckBox label="Write to me when there is something new, though not more often than once a month" />
        <CheckBox label="I have read the terms" error="Nothing goes without them" />
        <CheckBox label="Linen (14)" small value activeColor="#A8694C" />
        <CheckBox label="Comes with every order" value disable />
        <ControlledCheckBox
          label="Wrapped as a gift"
          value={isWrapped}
          onValueChange={setIsWrapped}
          noMargin
        />
      </View>
      <Radio options={addresses.map((label) => ({ label, value: label }))} onPress={() => {}} />
      <Select label="Size" leftIconName="scissors" options={sizes} value={size} onChange={setSize} />
      <Select
        placeholder="Store"
        helperText="Where you try it on"
        error="None of them is open on that day"
        options={[{ label: 'Bengaluru', value: 'blr' }]}
        value="blr"
      />
    </View>
  );
}
