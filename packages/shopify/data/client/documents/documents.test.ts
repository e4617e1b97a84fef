/*
 * Runs every GraphQL text that the document modules export through `validateDocument`, and
 * compares the enumerations with the Storefront schema that ships with hydrogen-react.
 */
import schema from '@shopify/hydrogen-react/storefront.schema.json';
import { validateDocument } from '../../../testing/validateDocument';
import * as cartDocuments from './cartDocuments';
import * as enumerations from './enumerations';
import * as fragments from './fragments';
import * as shopDocuments from './shopDocuments';

/**
 * `withFragments` is a function, not a text, so it is taken out before the rest is validated.
 */
const { withFragments: _, ...fragmentTexts } = fragments;

it.each(Object.entries({ ...fragmentTexts, ...cartDocuments, ...shopDocuments }))(
  '%s is sound to the API',
  (_name, text) => {
    expect(validateDocument(text)).toEqual([]);
  },
);

it('names every value of the API’s enumerations', () => {
  const inSchema = schema.__schema.types
    .filter(({ kind, name }) => kind === 'ENUM' && !name.startsWith('__'))
    .map(({ name, enumValues }) => [name, (enumValues ?? []).map((value) => value.name)]);
  // Values have to stand in the schema's order, as arrays are compared by position; the order of
  // the enumerations themselves doesn't matter.
  const offered = Object.entries(enumerations).map(([name, values]) => [name, Object.values(values)]);
  expect(Object.fromEntries(offered)).toEqual(Object.fromEntries(inSchema));
  expect(enumerations.FilterType.PriceRange).toBe('PRICE_RANGE');
});
