import {
  type CollectionFilterDescription,
  converToShopifyParams,
  convertFilterParams,
  type FilterSelection,
  getFilterObject,
  getFilterString,
} from './filters';

it.each<[CollectionFilterDescription, string, string, object]>([
  [
    { type: 'variantOption', name: 'Size', value: 'M' },
    'filter.v.variant_option',
    'filter.v.variant_option.Size.M',
    { variantOption: { name: 'Size', value: 'M' } },
  ],
  [
    { type: 'price', min: 500, max: 2000 },
    'filter.v.price',
    'filter.v.price',
    { price: { min: 500, max: 2000 } },
  ],
  [
    { type: 'productType', value: 'Shirts' },
    'filter.p.product_type',
    'filter.p.product_type.shirts',
    { productType: 'Shirts' },
  ],
  [
    { type: 'productVendor', value: 'The Mill Co' },
    'filter.p.product_vendor',
    'filter.p.product_vendor.the_mill co',
    { productVendor: 'The Mill Co' },
  ],
  [
    { type: 'productMetafield', namespace: 'custom', key: 'fit', value: 'Slim' },
    'filter.p.product_metafield',
    'filter.p.product_metafield.custom.fit.Slim',
    { productMetafield: { namespace: 'custom', key: 'fit', value: 'Slim' } },
  ],
  [{ type: 'tag', value: 'Linen' }, 'filter.p.tag', 'filter.p.tag.linen', { tag: 'Linen' }],
  [{ type: 'available', value: true }, 'filter.p.available', 'filter.p.available.true', { available: true }],
])('turns %j into a selection and the API’s filter', (description, group, id, filter) => {
  const selection = convertFilterParams([description]);
  expect(selection).toEqual({ [group]: { [id]: { id, input: JSON.stringify(filter) } } });
  expect(converToShopifyParams(selection)).toEqual([filter]);
});

it('ignores descriptions that it does not know, and lets a later one of the same value win', () => {
  const descriptions = [
    { type: 'price', min: 1 },
    { type: 'colour', value: 'x' },
    { type: 'toString', value: 'x' },
    { type: 'tag', value: 7 },
    { type: 'price', min: 2 },
  ];
  expect(converToShopifyParams(convertFilterParams(descriptions))).toEqual([{ price: { min: 2 } }]);
});

it('lists one filter for each chosen value, in their order', () => {
  const selection: FilterSelection = {
    'filter.p.tag': { a: { id: 'a', input: '{"tag":"A"}' }, b: { id: 'b', input: '{"tag":"B"}' } },
    'filter.p.empty': {},
    'filter.v.price': { 'filter.v.price': { type: 'PRICE_RANGE', min: 10, max: 50 } },
    'filter.x': { plain: { available: true }, broken: { input: '{', tag: 'C' } },
    'filter.v.text': { 'filter.v.text': { input: '{"price":{"min":"500","max":""}}' } },
  };
  expect(getFilterString(selection)).toEqual([
    { tag: 'A' },
    { tag: 'B' },
    { price: { min: 10, max: 50 } },
    { available: true },
    { input: '{', tag: 'C' },
    { price: { min: 500 } },
  ]);
  expect([getFilterString({}), getFilterString(null), getFilterString({ empty: {} })]).toEqual([
    undefined,
    undefined,
    [],
  ]);
});

it('lays the records of several texts over one another', () => {
  expect(getFilterObject({ a: '{"tag":"A","available":true}', b: '{"tag":"B"}' })).toEqual({
    tag: 'B',
    available: true,
  });
});
