import { addFilter } from '@plovista/core/hooks/bus';
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import type { BadgeRecord } from './badgeRules';
import { ProductBadge } from './ProductBadge';

let badges: BadgeRecord[] = [];
for (const filter of ['shopify-product-badges', 'shopify-product-detail-badges'] as const) {
  addFilter(filter, 'test', (_, { slot }) => (slot === 'top-left' ? badges : []));
}

const range = (amount: string) => ({ minVariantPrice: { amount, currencyCode: 'INR' } });
const product = {
  node: {
    id: 'p',
    tags: ['new'],
    availableForSale: true,
    priceRange: range('750.00'),
    compareAtPriceRange: range('1000.00'),
    custom_fabric: { value: 'Linen' },
  },
};

const draw = (badge: BadgeRecord, shown: unknown = product) => {
  badges = [{ label: 'Badge', ...badge }];
  render(<ProductBadge product={shown} slot="top-left" />);
  return screen.queryByText('Badge') !== null;
};

test.each<[BadgeRecord, isShown: boolean]>([
  [{ display_when: 'always' }, true],
  [{}, false],
  [{ display_when: 'constructor' }, false],
  [{ display_when: 'tags', display_value: 'new' }, true],
  [{ display_when: 'tags', display_value: 'old' }, false],
  [{ display_when: 'in_stock' }, true],
  [{ display_when: 'out_of_stock' }, false],
  [{ display_when: 'is_on_sale' }, true],
  [{ display_when: 'meta_field', metafield_values: { namespace: 'custom', key: 'fabric' } }, true],
  [{ display_when: 'meta_field', metafield_values: { namespace: 'custom', key: 'fit' } }, false],
  [{ display_when: 'always', visibility: '' }, true],
  [{ display_when: 'always', visibility: '<%= inStock %>' }, true],
  [{ display_when: 'always', visibility: '{{inStock}}' }, true],
  [{ display_when: 'always', visibility: '{{!inStock}}' }, false],
  [{ display_when: 'always', visibility: true }, false],
])('%j shows: %p', (badge, isShown) => {
  expect(draw(badge)).toBe(isShown);
});

test('a product whose stock nobody knows is neither in stock nor out of it', () => {
  const unknown = { node: { id: 'p' } };
  expect(draw({ display_when: 'in_stock' }, unknown)).toBe(false);
  expect(draw({ display_when: 'out_of_stock' }, unknown)).toBe(false);
});

test('a label tells what the product has', () => {
  draw({ display_when: 'always', label: 'Now {{percentageValue}} less' });
  expect(screen.getByText('Now 25 % less')).toBeVisible();
});

test('a countdown shows until its end, and never where it has none', () => {
  const countdown = (end?: string) =>
    draw({ type: 'countdown', display_when: 'always', countdown_end_date: end });
  countdown(new Date(Date.now() + 3_700_500).toISOString());
  expect(screen.getByText(/1h 1m \d+s/)).toBeVisible();
  for (const end of ['2001-01-01', 'soon', undefined]) {
    countdown(end);
    expect(screen.queryByText(/\ds$/)).toBeNull();
  }
});

test('only the first corner aligns its badges with its start', () => {
  const sideOf = (slot: string) => {
    const label = { type: 'default', display_when: 'always', label: slot };
    addFilter('shopify-product-badges', 'test', () => [label]);
    render(<ProductBadge product={product} slot={slot} />);
    return StyleSheet.flatten(screen.getByText(slot).parent?.parent?.parent?.props.style)?.alignSelf;
  };
  expect(['top-left', 'top-right', 'bottom-left'].map(sideOf)).toEqual([
    'flex-start',
    'flex-end',
    'flex-end',
  ]);
});
