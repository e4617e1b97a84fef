/*
 * Passes events through the filter that the plug-in registers and compares the whole result. The
 * same starting parameters go into every case, so the differences come from the event's name and
 * object alone.
 */
import { applyFilters } from '@plovista/core/hooks/bus';
import type { UnknownRecord } from '@plovista/core/types';
import { morlunePlugin } from './morlunePlugin';

/**
 * Two variants, to show that the first one is taken.
 */
const variants = { edges: [{ node: { id: 'v1' } }, { node: { id: 'v2' } }] };
const line = { node: { variant: { product: { title: 'Polo' } } } };
const lines = { lineItems: { edges: [line] } };

beforeAll(() => morlunePlugin('1').activate({ id: 'morlune-1' }));

// A checkout swaps 'Product ID' for the whole event object under 'Product IDs'. With no variants
// the path finds nothing and 'Variant ID' is left out. 'App Opened' has no additions, so its
// parameters stay as they were.
test.each<[string, UnknownRecord, UnknownRecord]>([
  ['Checkout Started', lines, { Price: 5, 'Product IDs': lines }],
  [
    'Product Viewed',
    { product: { handle: 'polo', variants } },
    { Price: 5, 'Product ID': 'p1', 'Variant ID': 'v1', 'Product Handle': 'polo' },
  ],
  [
    'Product Viewed',
    { product: { handle: 'polo', variants: { edges: [] } } },
    { Price: 5, 'Product ID': 'p1', 'Product Handle': 'polo' },
  ],
  [
    'Removed from Cart',
    { product: { productType: 'Shirts' } },
    { Price: 5, 'Product ID': 'p1', ProductType: 'Shirts' },
  ],
  ['Order placed', { cart: lines }, { Price: 5, 'Product ID': 'p1', 'Variation Title': 'Polo' }],
  ['App Opened', { cart: lines }, { Price: 5, 'Product ID': 'p1' }],
])('%s about %j says %j', (eventName, eventObject, params) => {
  const given = { eventName, params: { Price: 5, 'Product ID': 'p1' }, eventObject };
  // The strict comparison tells a missing key from one that is undefined, and also proves that
  // `eventObject` is not passed on.
  expect(applyFilters('moengageEventData', given)).toStrictEqual({ eventName, params });
});
