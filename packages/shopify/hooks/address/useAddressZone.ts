import { useFresh } from '@plovista/core/hooks/drawing';
import { useSteady } from '@plovista/core/state/useSteady';
import { type Control, type FieldValues, type Path, useController } from 'react-hook-form';
import { allCountriesList } from '../../data/countries/allCountriesList';
import { getShipsToCountriesV2 } from '../../data/countries/shipsToCountries';
import { useProvinceOfCountry } from './useProvinceOfCountry';

interface AddressZoneOptions<Values extends FieldValues> {
  control: Control<Values>;
  /** The fields of the form. */
  countryName: Path<Values>;
  zoneName: Path<Values>;
  /** Whether the form keeps names or codes. */
  countryValueField?: 'name' | 'code';
  zoneValueField?: 'name' | 'code';
}

/** Countries, and the states or provinces of the chosen one, for two pickers of an address form. */
export function useAddressZone<Values extends FieldValues>({
  control,
  countryName,
  zoneName,
  countryValueField = 'name',
  zoneValueField = 'name',
}: AddressZoneOptions<Values>) {
  'use no memo'; // The form changes without a word to the compiler.
  const countryList = useSteady(useFresh(() => getShipsToCountriesV2({ valueField: countryValueField })));
  const { field: country } = useController({ control, name: countryName });
  const { field: zone } = useController({ control, name: zoneName });

  const entry = allCountriesList.find((one) => one[countryValueField] === country.value);
  const zoneList = (entry?.zones ?? []).map((one) => ({ label: one.name, value: one[zoneValueField] }));
  useProvinceOfCountry(country.value, zoneList, zone);

  return {
    countryList,
    zoneList,
    selectedCountry: country.value,
    selectedZone: zone.value,
    setCountry: (value: string) => country.onChange(value),
    setZone: (value: string) => zone.onChange(value),
    countryLabel: 'Country',
    zoneLabel: 'State',
    zoneInputType: 'dropdown',
  };
}
