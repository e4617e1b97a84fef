import { countryRows } from '@plovista/core/services/countryRows';

export interface PhoneCountry {
  code: string;
  name: string;
  callingCode: number;
}

const phoneCountries: PhoneCountry[] = Object.entries(countryRows).map(([code, [name, callingCode]]) => ({
  code,
  name,
  callingCode,
}));

/** The countries that a phone field offers: the known ones of these, or all. */
export function offeredCountries(codes: string[] = []): PhoneCountry[] {
  const offered = phoneCountries.filter(({ code }) => codes.includes(code));
  return offered.length > 0 ? offered : phoneCountries;
}

const home = { code: 'IN', name: 'India', callingCode: 91 };

/** The country that a phone field starts with. */
export const startCountry = (countries: PhoneCountry[], wanted: string): PhoneCountry =>
  countries.find(({ code }) => code === wanted) ?? countries[0] ?? home;

/** By the start of a word in the name, by its code, or by the calling code. */
export function findCountries(countries: PhoneCountry[], search: string): PhoneCountry[] {
  const wanted = search.trim().toLowerCase().replace(/^\+/, '');
  return countries.filter(
    ({ code, name, callingCode }) =>
      ` ${name.toLowerCase()}`.includes(` ${wanted}`) ||
      code.toLowerCase() === wanted ||
      String(callingCode).startsWith(wanted),
  );
}

/** Whether an international number can be one: India's have ten digits, the longest of the world fifteen with all. */
export const isDialable = (international: string): boolean =>
  international.startsWith('+91') ? /^\+91\d{10}$/.test(international) : /^\+\d{8,15}$/.test(international);

/** Italy, San Marino, the Vatican, Côte d’Ivoire and Congo: there, a zero in front belongs to the number. */
const keepZero = [39, 378, 379, 225, 242];

/**
 * The number as the world dials it: without the zero that many put in front of it at home. One that was pasted with its
 * calling code keeps that one.
 */
export function internationalNumber(callingCode: number, typed: string): string {
  const digits = typed.replace(/\D/g, '');
  if (digits === '') return '';
  if (typed.trim().startsWith('+')) return `+${digits}`;
  return `+${callingCode}${keepZero.includes(callingCode) ? digits : digits.replace(/^0/, '')}`;
}
