/*
 * Checks which option values remain on offer, before and after the shopper's first pick.
 */
import { getAvailableOptions } from './availableOptions';

test('offers the values that variants for sale still have', () => {
  const variant = (size: string, color: string, availableForSale = true) => ({
    node: {
      id: `${size}-${color}`,
      availableForSale,
      selectedOptions: [
        { name: 'Size', value: size },
        { name: 'Color', value: color },
      ],
    },
  });
  // Red is offered at first because of S-Red. Once M is picked only M-Blue fits and is for sale,
  // as M-Red is sold out, so Red drops out.
  const edges = [variant('S', 'Red'), variant('M', 'Blue'), variant('M', 'Red', false)];
  const productData = { node: { variants: { edges } } };
  expect(getAvailableOptions({ productData })).toEqual({ Size: ['S', 'M'], Color: ['Red', 'Blue'] });
  expect(getAvailableOptions({ productData, userSelectedOptions: { Size: 'M' } })).toEqual({
    Size: ['M'],
    Color: ['Blue'],
  });
  expect(getAvailableOptions({ productData: {} })).toBeUndefined();
});
