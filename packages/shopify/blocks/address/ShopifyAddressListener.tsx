import type { BlockViewProps } from '@plovista/app/types';
import { type FormFieldAttributes, useFormValue } from '@plovista/ui/forms/useFormField';
import camelCase from 'lodash/camelCase';
import mapKeys from 'lodash/mapKeys';
import { useEffect, useEffectEvent } from 'react';
import { Countries, CountriesDefaultInfo } from '../../data/countries/addressFormats';
import { provinceOptions } from '../../hooks/address/provinceOptions';
import { useProvinceOfCountry } from '../../hooks/address/useProvinceOfCountry';

/** As the form names its fields. */
const defaultLabels = mapKeys(CountriesDefaultInfo.labels, (_, field) => camelCase(field));

/**
 * Draws nothing: it keeps what the page's address form calls its fields, which ones it has and which provinces it
 * offers in step with the country, which is given by its name.
 */
export function ShopifyAddressListener({
  attributes,
  coreDispatch,
}: Pick<BlockViewProps<FormFieldAttributes>, 'attributes' | 'coreDispatch'>): null {
  const { name = 'country', parentName = '_formData' } = attributes;
  const value = useFormValue({ name, parentName });
  const province = useFormValue({ name: 'province', parentName });
  const country = typeof value === 'string' && Object.hasOwn(Countries, value) ? value : undefined;

  const set = useEffectEvent((key: string, data: unknown) =>
    coreDispatch({ type: 'SET_VALUE', name: key, value: data }),
  );
  useEffect(() => set('addressLabels', defaultLabels), []);
  useEffect(() => {
    const format = country && Countries[country];
    if (!format) return;
    set('address_format', CountriesDefaultInfo.address_format.items[format.address_format.edit]);
    set('provinceList', provinceOptions(country));
    set('addressLabels', { ...defaultLabels, ...format.labels });
  }, [country]);

  useProvinceOfCountry(country, provinceOptions(country), {
    value: province,
    onChange: (next) =>
      coreDispatch({ type: 'SET_VALUE', name: 'province', value: next, parent: parentName }),
  });
  return null;
}
