import { renderPage } from '@plovista/app/testing/page';
import { syncBlockStore } from '@plovista/core/registries/blocks';
import type { BlockRecord, UnknownRecord } from '@plovista/core/types';
import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { fireEvent, screen } from '@testing-library/react-native';
import { loadKitBlockViews } from '../loadKitBlockViews';

loadKitBlockViews();
syncBlockStore();

const entry = (title: string, attributes: UnknownRecord = {}, innerBlocks: BlockRecord[] = []) => ({
  name: 'plovista/menu-item',
  clientId: 'entry',
  attributes: { title, ...attributes },
  innerBlocks,
});

const open = (id: string) => ({ plovistaAction: { action: 'OPEN_INAPP_PAGE', pageId: id } });
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const lines = () => screen.queryAllByTestId('entry-title').map(({ props }) => props.children);

const show = (innerBlocks: BlockRecord[]) =>
  renderPage([{ name: 'plovista/sub-menu', innerBlocks }], { wrapper: KitTheme });

test('two levels down, back by each crumb, and to what an entry opens', () => {
  const byCloth = entry('By cloth', {}, [entry('Linen', open('linen'))]);
  const { dispatched } = show([entry('Shirts', open('shirts'), [byCloth, entry('New')]), entry('Sale')]);
  const crumbs = () => screen.queryAllByRole('button', { name: /^Back: / }).length;
  expect([lines(), crumbs()]).toEqual([['Shirts', 'Sale'], 0]);

  press('Shirts');
  press('By cloth');
  expect([lines(), crumbs()]).toEqual([['Linen'], 3]);
  press('Back: Shirts');
  expect([lines(), crumbs()]).toEqual([['By cloth', 'New'], 2]);
  press('Back: Main menu');
  expect([lines(), crumbs()]).toEqual([['Shirts', 'Sale'], 0]);

  press('Shirts');
  press('By cloth');
  press('Linen');
  expect(lines()).toEqual(['Shirts', 'Sale']);
  expect(dispatched.map(({ pageId }) => pageId)).toEqual(['shirts', 'shirts', 'linen']);
});

test('an entry that folds begins open, and what it holds leaves the menu as it is', () => {
  const { dispatched } = show([entry('Help', { expandable: true }, [entry('Care', open('care'))])]);
  press('Care');
  expect([lines(), dispatched.length]).toEqual([['Help', 'Care'], 1]);
  press('Help');
  expect(lines()).toEqual(['Help']);
  expect(screen.getByRole('button', { name: 'Help', expanded: false })).toBeOnTheScreen();
});
