/*
 * Lets the shopper choose a country and, where the shop asks for it, a province. The outer
 * component decides from the hidden fields what to draw, and the inner one connects the pickers to
 * the form through the zone hook. Choices travel through that hook's setters, and error messages
 * come back from the form's state.
 */
import { useFresh } from '@plovista/core/hooks/drawing';
import type { AddressForm } from '@plovista/shopify/hooks/address/addressSchema';
import { useAddressZone } from '@plovista/shopify/hooks/address/useAddressZone';
import { useState } from 'react';
import { type Control, useFormState } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { SearchablePicker } from '../forms/SearchablePicker';
import { StartText } from '../text/StartText';
import { getHiddenFields } from './hiddenFields';

interface PickersProps {
  control: Control<AddressForm>;
}

/** Where an address is, unless the shop does not ask. */
export function CountryProvincePickers({ control }: PickersProps) {
  // Hiding the country hides the province too, even if the latter is not listed as hidden.
  const hiddenFields = useFresh(getHiddenFields);
  if (hiddenFields.includes('country')) return null;
  return <Pickers control={control} hasProvince={!hiddenFields.includes('province')} />;
}

/**
 * Kept apart from the check above so that its hooks run only when there is a country to pick; they
 * could not follow an early return.
 */
function Pickers({ control, hasProvince }: PickersProps & { hasProvince: boolean }) {
  'use no memo'; // The form tells by the reading of its state what a field shows.
  const zone = useAddressZone({ control, countryName: 'country', zoneName: 'province' });
  // Subscribes to these two fields only, for the messages under the pickers.
  const { errors } = useFormState({ control, name: ['country', 'province'] });
  // Each picker has its own open state, and opening one closes the other, so the two lists are not
  // open together.
  const [isCountryOpen, setCountryOpen] = useState(false);
  const [isProvinceOpen, setProvinceOpen] = useState(false);
  // The province picker stays visible but disabled while its list is empty, as for a country
  // without zones.
  return (
    <>
      <StartText size="lg" fontFamily="medium" accessibilityRole="header" style={styles.title}>
        Country and Province
      </StartText>
      <SearchablePicker
        open={isCountryOpen}
        setOpen={setCountryOpen}
        onOpen={() => setProvinceOpen(false)}
        items={zone.countryList}
        value={zone.selectedCountry}
        setValue={zone.setCountry}
        label={zone.countryLabel}
        error={errors.country?.message}
      />
      {hasProvince && (
        <SearchablePicker
          open={isProvinceOpen}
          setOpen={setProvinceOpen}
          onOpen={() => setCountryOpen(false)}
          items={zone.zoneList}
          value={zone.selectedZone}
          setValue={zone.setZone}
          label={zone.zoneLabel}
          error={errors.province?.message}
          disabled={zone.zoneList.length === 0}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ title: { marginBottom: 12 } });
