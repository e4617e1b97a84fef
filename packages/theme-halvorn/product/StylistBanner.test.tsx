/*
 * Renders the banner with two settings and checks which entry is drawn and what a press on it
 * dispatches.
 */
import { renderBlock } from '@plovista/app/testing/page';
import { fireEvent, screen } from '@testing-library/react-native';
import { setSettings } from '../settings';
import { StylistBanner } from './StylistBanner';

const banner = (title: string) => ({
  image: { url: `https://shop.example/${title}.jpg` },
  action: { plovistaAction: { action: 'OPEN_COLLECTION', title } },
});

test('the second picture of its setting leads on; without one there is nothing', () => {
  // The empty first entry shows that the banner is taken from index 1.
  setSettings({ celebrity_collection_banner: [{}, banner('Sale')] });
  const { dispatched, unmount } = renderBlock(StylistBanner);
  fireEvent.press(screen.getByRole('button', { name: 'Sale' }));
  expect(dispatched).toEqual([{ action: 'OPEN_COLLECTION', title: 'Sale' }]);
  unmount();

  // With a single entry, index 1 is empty and the component returns null.
  setSettings({ celebrity_collection_banner: [banner('As Worn By')] });
  renderBlock(StylistBanner);
  expect(screen.queryByRole('button')).toBeNull();
});
