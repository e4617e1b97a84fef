import { registerTable, renderPage } from '@plovista/app/testing/page';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { layoutBlocks } from './layoutBlocks';

registerTable(layoutBlocks);

test('an accordion opens and closes what it holds', () => {
  const accordion = { name: 'plovista/accordion', attributes: { title: 'Care', data: 'Wash by hand' } };
  renderPage([accordion]);
  expect(screen.queryByText('Wash by hand')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Care', expanded: false }));
  expect(screen.getByText('Wash by hand')).toBeVisible();
  fireEvent.press(screen.getByRole('button', { name: 'Care', expanded: true }));
  expect(screen.queryByText('Wash by hand')).toBeNull();
});

test('an accordion shows its title while what it holds is on its way, and not when nothing came', () => {
  const accordion = (loading: boolean) => ({
    name: 'plovista/accordion',
    attributes: { title: 'Care', loading },
  });
  renderPage([accordion(true)]);
  expect(screen.getByRole('button', { name: 'Care', busy: true })).toBeVisible();
  renderPage([accordion(false)]);
  expect(screen.queryByText('Care')).toBeNull();
});

test('only the button of a media card leads on', () => {
  const plovistaAction = { action: 'OPEN_INAPP_PAGE', pageId: 'cloth' };
  const attributes = { title: 'Our cloth', buttonText: 'Read', plovistaAction };
  const { dispatched } = renderPage([{ name: 'plovista/media-card', attributes }]);
  fireEvent.press(screen.getByText('Our cloth'));
  fireEvent.press(screen.getByRole('button', { name: 'Read' }));
  expect(dispatched).toEqual([plovistaAction]);
});

test('the page takes the background that fits its data, and writes it only when that changes', () => {
  const attributes = { bgColor: "<% echo(blockItem.isGiftCard ? '#F8F6F2' : '#FFFFFF') %>" };
  const block = { name: 'plovista/page-state-style-listener', attributes };
  const { page } = renderPage([block], { blockData: { isGiftCard: true } });
  const style = page().pageStyle;
  expect(style).toEqual({ rootContainerStyle: { backgroundColor: '#F8F6F2', flex: 1 } });
  act(() => page().setPageStateVar('other', 1));
  expect(page().pageStyle).toBe(style);
  act(() => page().setBlockData({ isGiftCard: false }));
  expect(page().pageStyle).toEqual({ rootContainerStyle: { backgroundColor: '#FFFFFF', flex: 1 } });
});
