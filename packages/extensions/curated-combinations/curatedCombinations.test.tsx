import { renderBlock } from '@plovista/app/testing/page';
import { openShop } from '@plovista/shopify/testing/openShop';
import { fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { CuratedCombinationsView } from './CuratedCombinationsView';

const shop = openShop();

const hotspot = (attributes: object) => ({ name: 'any', attributes: { ...attributes } });

test('each garment that the shop has is marked in its place, and a card tells about it', async () => {
  const tie = shop.variantOf('silk-knit-tie').product.id;
  const belt = shop.variantOf('full-grain-leather-belt').product.id;
  const action = { action: 'OPEN_COLLECTION', title: 'The whole look' };
  const { dispatched } = renderBlock(CuratedCombinationsView, {
    attributes: { image: { url: 'https://halvorn.example/look.webp' }, plovistaAction: action },
    innerBlocks: [
      hotspot({ product_gid: 'gid://shopify/Product/1', heading: 'Sold long ago' }),
      hotspot({ product_gid: tie, anchor_x: '120', anchor_y: '40px', heading: 'A tie', content: 'Knitted' }),
      hotspot({ product_gid: tie, heading: 'The same tie' }),
      hotspot({ product_gid: belt, anchor_x: 'left' }),
    ],
  });
  fireEvent.press(screen.getByRole('button', { name: 'The whole look' }));
  expect(dispatched).toEqual([action]);

  const mark = await screen.findByRole('button', { name: 'A tie' });
  expect(StyleSheet.flatten(mark.props.style)).toMatchObject({ left: 120, top: 40 });
  const names = screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel);
  expect(names).toEqual(['The whole look', 'A tie', 'Full-Grain Leather Belt']);

  fireEvent.press(mark);
  expect(screen.getByText('Knitted')).toBeVisible();
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(screen.queryByText('Knitted')).toBeNull();
});
