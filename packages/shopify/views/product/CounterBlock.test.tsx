import { renderBlock } from '@plovista/app/testing/page';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { configureShop } from '../../testing/configureShop';
import { CounterBlock } from './CounterBlock';

const press = (name: 'One more' | 'One less') => fireEvent.press(screen.getByRole('button', { name }));
const variant = (quantityAvailable: number) => ({
  node: { id: `variant-${quantityAvailable}`, quantityAvailable },
});

test('the page holds a number between the limits, for which there is stock', async () => {
  configureShop({ enable_variant_level_quantity_check: true });
  const { page, dispatched } = renderBlock(CounterBlock, {
    attributes: { min_value: '1', max_value: '4' },
    pageState: { variant: variant(3) },
  });
  expect(page().quantity).toBe(1);
  press('One less');
  expect(page().quantity).toBe(1);
  press('One more');
  press('One more');
  press('One more');
  expect(page().quantity).toBe(3);
  const shortage = { title: 'Not enough items available. Only 3 left.' };
  expect(dispatched).toEqual([{ action: 'SHOW_MESSAGE', params: shortage }]);

  // Of this one there are not as many, and yet the number comes down.
  await act(async () => page().setPageState({ variant: variant(1) }));
  press('One less');
  expect(page().quantity).toBe(2);

  await act(async () => page().setPageState({ variant: variant(9) }));
  for (const _ of 'again') press('One more');
  expect(page().quantity).toBe(4);
  expect(dispatched).toHaveLength(1);
});

test('a product of which none need be taken is still bought once', () => {
  const { page } = renderBlock(CounterBlock, { attributes: { min_value: 0 } });
  expect(page().quantity).toBe(1);
});
