import { renderBlock } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { act, screen } from '@testing-library/react-native';
import { ZoomableImage } from './ZoomableImage';

const OfProduct = (props: BlockViewProps<{ saved?: boolean }>) => <ZoomableImage {...props} data={product} />;
const product = { id: '7' };

test.each([
  ['the shop answers', true, false, false],
  ['the page says, without an answer', true, undefined, true],
])('a product is saved as %s', async (_, saved, answer, isHearted) => {
  const { dispatched } = renderBlock(OfProduct, {
    wrapper: KitTheme,
    attributes: { saved },
    actions: { CHECK_ITEM_SAVED: () => answer },
  });
  await act(async () => {});
  expect(dispatched).toEqual([{ action: 'CHECK_ITEM_SAVED', params: { id: '7' } }]);
  expect(screen.queryByRole('image', { name: 'Saved' }) !== null).toBe(isHearted);
});
