import { applyFilters } from '@plovista/core/hooks/bus';
import { useAppPrice } from '@plovista/shopify/hooks/products/useAppPrice';
import { renderHook } from '@testing-library/react-native';
import { appExclusivePricing } from './app-exclusive-pricing/appExclusivePricing';
import { productBadges } from './product-badges/productBadges';
import { productExtraFields } from './product-extra-fields/productExtraFields';

test('each place has its badges, after those of others', () => {
  const badge = (label: string, position: string, custom_position?: string) => ({
    label,
    position,
    custom_position,
  });
  const badges = [
    badge('New', 'top-left'),
    badge('Last', 'custom', 'below'),
    badge('Linen', 'top-left', 'below'),
  ];
  productBadges.activate({ id: productBadges.id, settings: { badges } });
  const labels = (slot: string) =>
    applyFilters('shopify-product-badges', [{ label: 'Sale' }], { slot }).map(({ label }) => label);
  expect(labels('top-left')).toEqual(['Sale', 'New', 'Linen']);
  expect(labels('below')).toEqual(['Sale', 'Last']);
  expect(labels('custom')).toEqual(['Sale']);
  expect(applyFilters('shopify-product-detail-badges', [], { slot: 'top-left' })).toEqual([]);
});

test('the price in the app is called as the place wants it', () => {
  const settings = { enabled: true, plpText: 'in the app', pdpText: 'Only here', priceType: 'salePrice' };
  appExclusivePricing.activate({ id: appExclusivePricing.id, settings });
  const price = { tags: ['_plovista-discount:15'], salePrice: 2000, regularPrice: 3000 };
  const inList = renderHook(() => useAppPrice(price));
  expect(inList.result.current).toMatchObject({
    enabled: true,
    customText: 'in the app',
    appExclusivePrice: '1700',
  });
  const onPage = renderHook(() => useAppPrice({ ...price, source: 'pdp' }));
  expect(onPage.result.current.customText).toBe('Only here');
});

test('sections of text go into their own slot, with line breaks where the settings write them', () => {
  const data = 'One\\nTwo';
  const pdp_extra_fields = [
    { block_title: 'Care', data },
    { ui_type: 'accordion', data },
    { ui_type: 'accordion', html: true, data, disableNextLineSplitting: true },
  ];
  productExtraFields.activate({ id: productExtraFields.id, settings: { pdp_extra_fields } });
  const blocksOf = (key: string) => applyFilters('plovista-slot-blocks', undefined, { key });
  expect(blocksOf('product_extra_fields')).toEqual([
    { name: 'plovista/text-block', attributes: { blockTitle: 'Care', content: 'One<br>Two' } },
    { name: 'plovista/accordion', attributes: { title: '', type: 'text', data: 'One\nTwo' } },
    { name: 'plovista/accordion', attributes: { title: '', type: 'html', data } },
  ]);
  expect(blocksOf('another')).toBeUndefined();
});
