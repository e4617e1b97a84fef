import { useEffect, useEffectEvent, useRef } from 'react';
import type { ProvinceOption } from '../../data/countries/types';

interface Field {
  value: unknown;
  onChange: (value: unknown) => void;
}

/**
 * Empties the field for the province when the country becomes one that does not have it. The first country, which may
 * be that of a saved address, empties nothing.
 */
export function useProvinceOfCountry(country: unknown, provinces: ProvinceOption[], province: Field): void {
  const countryBefore = useRef<unknown>(undefined);

  const followCountry = useEffectEvent(() => {
    if (!country || country === countryBefore.current) return;
    const isFirst = !countryBefore.current;
    countryBefore.current = country;
    if (isFirst) return;
    const isOffered = provinces.some(({ value }) => value === province.value);
    // Writing the same value again checks it by the rules of the new country.
    province.onChange(isOffered ? province.value : '');
  });
  useEffect(() => followCountry());
}
