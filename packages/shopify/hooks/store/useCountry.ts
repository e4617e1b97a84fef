import { logError } from '@plovista/core/log/developerLog';
import { useEffect, useState } from 'react';
import { useCountryListQuery } from '../../data/client/documents/accessors';
import { type Country, localCountry } from './localCountry';

/** The countries that the shop sells to, and the shopper's choice among them. */
export function useCountry() {
  const { data, status, isLoading, isError } = useCountryListQuery();
  const [currentCountry, setCurrentCountry] = useState<Country>();
  const [isRestoring, setRestoring] = useState(true);
  const countries = data?.localization.availableCountries ?? [];
  const availableCountriesDict = Object.fromEntries(countries.map((country) => [country.isoCode, country]));

  useEffect(() => {
    localCountry
      .getCountry()
      // The shopper may have been faster.
      .then((stored) => setCurrentCountry((current) => current ?? stored))
      .catch((error) => logError('The chosen country could not be read', error))
      .finally(() => setRestoring(false));
  }, []);

  useEffect(() => {
    if (!currentCountry) return;
    localCountry
      .setCountry(currentCountry)
      .catch((error) => logError('The chosen country could not be stored', error));
  }, [currentCountry]);

  return {
    currentCountry,
    setCurrentCountry,
    setCurrentCountryByCode(isoCode: string): void {
      const country = countries.find((entry) => entry.isoCode === isoCode);
      if (country) setCurrentCountry(country);
    },
    availableCountriesDict,
    isLoading: isLoading || isRestoring,
    isError,
    status,
    countries,
    countryCodes: countries.map((country) => country.isoCode),
  };
}
