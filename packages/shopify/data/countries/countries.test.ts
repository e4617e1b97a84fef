/*
 * Checks that the country tables agree with each other, then that the lookups built on them give
 * the right answers. The tables hold the same countries and provinces in different shapes, so an
 * edit to one that is not carried over to the others fails here. The last test writes the shared
 * `shopConfig`, which the shipping lists read anew on each call.
 */
import { shopConfig } from '../shop/shopConfig';
import { Countries, CountriesDefaultInfo } from './addressFormats';
import { allCountriesList } from './allCountriesList';
import { countries } from './countries';
import { countryState } from './countryState';
import { findCountryCode, provincesIn, showsProvince } from './findCountry';
import { getShipsToCountries, getShipsToCountriesV2 } from './shipsToCountries';

const entryOf = (code: string) => allCountriesList.find((entry) => entry.code === code);

describe('the tables', () => {
  it('are whole', () => {
    const zones = allCountriesList.flatMap((entry) => entry.zones);
    const provinces = Object.values(countryState).flatMap((entry) => entry.provinces);
    // The 244 countries are the 237 that have a full address format and the 7 in `moreNames`.
    // Adding or removing a row means changing these numbers too.
    expect([allCountriesList, zones, countries, provinces].map((list) => list.length)).toEqual([
      237, 1128, 244, 1057,
    ]);
    for (const options of [countries, ...Object.values(countryState).map((entry) => entry.provinces)]) {
      expect(new Set(options.map(({ label }) => label)).size).toBe(options.length);
      expect(new Set(options.map(({ value }) => value)).size).toBe(options.length);
    }
  });

  it('lay out every country’s address', () => {
    for (const { formatting, zones, code } of allCountriesList) {
      expect(formatting.edit).toContain('{address1}');
      // GB is the exception: it has zones, yet its form shows no field for them.
      expect(formatting.edit.includes('{province}')).toBe(zones.length > 0 && code !== 'GB');
    }
    // The braces in the pattern below match themselves, because `{country}` is no valid repeat
    // count.
    expect(entryOf('JP')).toMatchObject({
      phoneNumberPrefix: 81,
      autocompletionField: 'zip',
      provinceKey: 'PREFECTURE',
      labels: { address1: 'Address', zone: 'Prefecture' },
      formatting: { show: expect.stringMatching(/^{country} 〒{zip}_.*様_{phone}$/) },
    });
  });

  it('agree with each other', () => {
    // Arrays are compared in order, so the keys of `Countries` must be sorted just as `countries`
    // is.
    expect(Object.entries(Countries).map(([label, { code }]) => ({ label, value: code }))).toEqual(countries);
    for (const { code, address_format, provinces = {} } of Object.values(Countries)) {
      const options = countryState[code]?.provinces ?? [];
      expect(Object.entries(provinces).map(([label, { code: value }]) => ({ label, value }))).toEqual(
        options,
      );
      const fields = CountriesDefaultInfo.address_format.items[address_format.edit];
      expect(fields?.includes('province')).toBe(options.length > 0 && code !== 'GB');
      const zones = entryOf(code)?.zones.map((zone) => zone.code) ?? [];
      // Both sides are sorted because `countryState` moves some codes, such as DC to after WA.
      // Countries whose zones are left out on purpose have no options and are skipped.
      if (options.length > 0) expect(options.map(({ value }) => value).sort()).toEqual(zones.sort());
    }
  });
});

it('finds a country by its code and by each of its names', () => {
  expect(['CZ', 'Czechia', 'Czech Republic', 'Bohemia'].map(findCountryCode)).toEqual([
    'CZ',
    'CZ',
    'CZ',
    undefined,
  ]);
  expect(['US', 'United States', 'GB', 'France', ''].map((country) => provincesIn(country).length)).toEqual([
    62, 62, 5, 0, 0,
  ]);
  expect(['US', 'GB', 'Atlantis'].map(showsProvince)).toEqual([true, false, false]);
});

it('offers the countries that the shop ships to, in the order of the lists', () => {
  shopConfig.set({});
  expect([getShipsToCountries(), getShipsToCountriesV2()]).toEqual([[], []]);
  // US is named twice but offered once, since the country lists are filtered and not the shop's
  // own.
  shopConfig.set({ shop: { shipsToCountries: ['US', 'CU', 'IN', 'HK', 'US'] } });
  expect(getShipsToCountries().map(({ label }) => label)).toEqual([
    'Cuba',
    'Hong Kong',
    'India',
    'United States',
  ]);
  expect(getShipsToCountriesV2()[0]).toEqual({ label: 'Hong Kong SAR', value: 'HK' });
  expect(getShipsToCountriesV2({ valueField: 'name' })[1]).toEqual({ label: 'India', value: 'India' });
});
