/*
 * Builds the yup schema that an address form is checked against, from the shop's own limits for
 * phone and zip and from a list of hidden fields. Text is trimmed before it is judged, and a
 * required field brings its own message. A hidden field falls back to text that may be empty or
 * null, which drops the shop's limits for it too.
 */
import { type InferType, object, type StringSchema, string } from 'yup';
import { emailForm } from '../../data/format/emailForm';
import { provinceOptions } from './provinceOptions';

interface TextRules {
  /** Counts of characters. */
  length?: { min?: number; max?: number; message?: string };
  format?: { pattern: RegExp; message?: string };
}

/** What a shop demands of these fields besides that they are filled in. */
export interface AddressValidationRules {
  phone?: TextRules;
  zip?: TextRules;
}

/** The fields that address forms have. */
export type AddressField =
  'country' | 'province' | 'firstName' | 'lastName' | 'address1' | 'address2' | 'city' | 'zip' | 'phone';

type Text = StringSchema<string | null | undefined>;

const anyText: Text = string().trim().nullable();
const filled = (missing: string): Text => string().trim().required(missing);

/**
 * Adds only the limits that are given, so without rules the text comes back as it was. With { min:
 * 6 } a zip of five characters fails with the message of the rules, or else with `wrongLength`. A
 * limit of 0 counts as none.
 */
function ruled(text: Text, { length = {}, format }: TextRules = {}, wrongLength: string): Text {
  const { min, max, message = wrongLength } = length;
  let rule = text;
  if (min) rule = rule.min(min, message);
  if (max) rule = rule.max(max, message);
  return format ? rule.matches(format.pattern, format.message) : rule;
}

/** The country and the province are names. Of fields that the form does not show, nothing is demanded. */
export function buildAddressSchema(
  { phone, zip }: AddressValidationRules = {},
  hiddenFields: AddressField[] = [],
) {
  const shown = (field: AddressField, rule: Text) => (hiddenFields.includes(field) ? anyText : rule);
  // A province is required only where the country has a list of them; elsewhere an empty one
  // passes, or nobody there could save an address.
  const province = anyText.when('country', ([country], rule) =>
    provinceOptions(country).length > 0 ? filled('Please enter your province') : rule,
  );
  return object({
    country: shown('country', filled('Please enter your country')),
    email: string().trim().matches(emailForm, 'Please enter a valid email address'),
    firstName: shown('firstName', filled('Please enter your first name')),
    lastName: shown('lastName', filled('Please enter your last name')),
    company: anyText,
    address1: shown('address1', filled('Please enter your address')),
    address2: anyText,
    city: shown('city', filled('Please enter your city')),
    zip: shown('zip', ruled(filled('Please enter your zip/postal code'), zip, 'Invalid zip length')),
    phone: shown('phone', ruled(filled('Please enter your phone number'), phone, 'Invalid phone length')),
    province: shown('province', province),
  });
}

export type AddressForm = InferType<ReturnType<typeof buildAddressSchema>>;
