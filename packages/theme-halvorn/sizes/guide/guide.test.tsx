import { renderOnPage } from '@plovista/app/testing/onPage';
import { renderBlock } from '@plovista/app/testing/page';
import { fireEvent, screen } from '@testing-library/react-native';
import { createShopify } from '../../../../local-backend/shopify/service';
import { chooseFitTip, chooseTable } from './chooseTable';
import { chooseTips } from './measuringTips';
import { cellText, SizeGuideTable } from './SizeChart';
import { SizeGuide, SizeGuideBlock } from './SizeGuide';
import * as tables from './sizeTables';

const labels = (type?: string, fit?: string) => chooseTips(type, fit).map(({ label }) => label);

it.each<[type: string, fit: string, table: tables.SizeTable, tip: RegExp, tips: string]>([
  ['Shirt', '', tables.sizeTypeShirt, /a tailored fit/, 'COLLAR CHEST WAIST SHOULDER'],
  ['Shirt', 'Tailored', tables.sizeTailoredFit, /a tailored fit/, 'COLLAR CHEST WAIST SHIRT LENGTH'],
  ['Shirt', 'Structured', tables.sizeStructuredFit, /a structured fit/, 'COLLAR CHEST WAIST SHIRT LENGTH'],
  ['Shirt', 'Oversized', tables.sizeOversizedFit, /a smaller size/, 'COLLAR CHEST WAIST SHIRT LENGTH'],
  ['Shackets', 'Relaxed', tables.sizeTypeShackets, /shacket/, 'CHEST WAIST'],
  ['Jackets', 'Linen Bomber', tables.sizeLinenBomberFit, /jacket by picking/, 'CHEST WAIST'],
  ['Jeans', '', tables.sizeTypeStretchJeans, /waist size/, 'WAIST HIP'],
  ['Smartpants', 'Tailored', tables.sizeTypeTailoredSmartpants, /waist size/, 'WAIST HIP'],
  ['Smartpants', '', tables.sizeRelaxedFit, /a relaxed fit/, 'WAIST HIP'],
  ['Pleated Chinos', '', tables.sizePleatedChinosFit, /waist size/, 'WAIST HIP'],
  ['Washed Shorts', '', tables.sizeTypeWashedShorts, /your height\. {2}For/, 'WAIST HIP'],
  ['t-shirts', '', tables.sizeRelaxedFit, /a relaxed fit/, 'COLLAR CHEST WAIST SHIRT LENGTH'],
])('%s in the fit "%s"', (type, fit, table, tip, tips) => {
  expect(chooseTable(type, fit)).toBe(table);
  expect(chooseFitTip(type, fit)).toMatch(tip);
  expect(labels(type, fit).join(' ')).toBe(tips);
});

const wardrobe = new Map(
  createShopify().shop.products.map(({ productType, metafields }) => {
    const fit = metafields['custom.fit'] ?? '';
    return [`${productType} ${fit}`, [productType, fit] as const];
  }),
);
it.each([...wardrobe.values()])('the headings for %s %s lead to their tips', (type, fit) => {
  const table = chooseTable(type, fit);
  expect(table.slice(1).map(([heading]) => heading?.label)).toEqual(labels(type, fit));
  // Each column is as long as the list of sizes.
  expect(new Set(table.map(({ length }) => length)).size).toBe(1);
});

it.each([
  [15.5, '39'],
  [40, '102'],
])('%p inches are %p centimetres', (size, told) => {
  expect(cellText({ label: String(size), size }, 'cm', false)).toBe(told);
});

describe('the size guide', () => {
  const open = (pageState = {}, productType = 'Shirt') => {
    const onClose = jest.fn();
    const guide = <SizeGuide productType={productType} onClose={onClose} />;
    return { onClose, ...renderOnPage(guide, { pageState }) };
  };

  it('leads from a heading to its tip, and from a tab to the first one', () => {
    const { page, onClose } = open({ selectedTabIndex: 1, measuringTipsTable: 2 });
    screen.getByText('Shirt Size Guide');
    fireEvent.press(screen.getByRole('button', { name: 'Waist' }));
    expect(page()).toMatchObject({ selectedTabIndex: 1, measuringTipsTable: 2 });
    screen.getByText(/8 inches below each armhole/);

    fireEvent.press(screen.getByRole('tab', { name: 'MEASURING TIPS' }));
    screen.getByText(/Unbutton the collar/);
    fireEvent.press(screen.getByRole('button', { name: 'CHEST' }));
    screen.getByText(/from armhole to armhole/);
    fireEvent.press(screen.getByRole('button', { name: 'Close' }));
    expect(onClose).toHaveBeenCalled();
  });

  it('leads to no tip from a measure that has none', () => {
    open({}, 'Smartpants');
    screen.getByText('Collar');
    expect(screen.queryByRole('button', { name: 'Collar' })).toBeNull();
    fireEvent.press(screen.getByRole('button', { name: 'Waist' }));
    screen.getByText(/Lay the waistband flat/);
  });

  it('tells sizes in centimetres, and their names as they are', () => {
    open();
    fireEvent.press(screen.getByRole('radio', { name: 'Centimetres' }));
    screen.getByText('37');
    expect(screen.getAllByText('38').length).toBeGreaterThan(0);
    expect(screen.queryByText('14.5')).toBeNull();
  });

  it('is a page of its own, which its button leaves', () => {
    const { dispatched } = renderBlock(SizeGuideBlock, { attributes: { fit: 'Tailored' } });
    screen.getByText('Size Guide');
    fireEvent.press(screen.getByRole('button', { name: 'Close' }));
    expect(dispatched).toEqual([expect.objectContaining({ action: 'GO_BACK' })]);
  });
});

it('a page can show the size chart of its product alone', () => {
  const product = { id: 'tee', productType: 'T-Shirts' };
  renderBlock(SizeGuideTable, { blockData: { node: product } });
  screen.getByText(/classic fit t-shirt/);
  expect(screen.queryByRole('button', { name: 'Chest' })).toBeNull();
});
