import { renderBlock } from '@plovista/app/testing/page';
import type { UnknownRecord } from '@plovista/core/types';
import { fireEvent, screen } from '@testing-library/react-native';
import { GoogleAnalytics } from '../../analytics/GoogleAnalytics';
import { CategoryMenu } from './CategoryMenu';
import { HorizontalCollectionScroller } from './HorizontalCollectionScroller';
import { NewCollection } from './NewCollection';
import { VerticalCollectionScroller } from './VerticalCollectionScroller';

jest.mock('../../analytics/GoogleAnalytics');
const report = jest.mocked(GoogleAnalytics);
beforeEach(() => report.mockClear());
const reported = () => report.mock.calls.map(([, params]) => params?.items);

const plovistaAction = { action: 'OPEN_COLLECTION', collectionId: 'linen' };
const stores = { action: 'OPEN_INAPP_PAGE', pageId: 'OurStore', params: { pageData: 'Mumbai' } };
const inner = (clientId: string, attributes: UnknownRecord) => ({
  name: 'halvorn/tile',
  clientId,
  attributes,
});

test('a new collection is reported with its place among all tiles, and leads on where it can', () => {
  const picture = { collectionBanner: { url: 'linen.jpg' } };
  const innerBlocks = [
    inner('bare', { collectionTitle: 'Denim' }),
    inner('linen', { collectionTitle: 'Linen', ...picture, plovistaAction }),
    inner('wool', { collectionTitle: 'Wool', ...picture, showAsBanner: true }),
  ];
  const { dispatched } = renderBlock(NewCollection, { innerBlocks });
  expect(screen.queryByText('Denim')).toBeNull();
  fireEvent.press(screen.getByText('Linen'));
  fireEvent.press(screen.getByText('Linen'));
  fireEvent.press(screen.getByText('Wool'));
  expect(dispatched).toEqual([plovistaAction]);
  expect(reported()).toEqual([
    { promotion_id: 'linen', promotion_name: 'Linen', creative_name: 'NA', creative_slot: 'Linen | 1' },
    { promotion_id: 'wool', promotion_name: 'Wool', creative_name: 'NA', creative_slot: 'Wool | 2' },
  ]);
});

test('a line of the category menu leads on once for two quick presses', () => {
  const innerBlocks = [
    inner('linen', { title: 'Linen', tag: 'new', plovistaAction }),
    { name: 'halvorn/line', clientId: 'empty' },
  ];
  const { dispatched } = renderBlock(CategoryMenu, { innerBlocks });
  screen.getByText('NEW');
  expect(screen.getAllByRole('button')).toHaveLength(1);
  fireEvent.press(screen.getByText('Linen'));
  fireEvent.press(screen.getByText('Linen'));
  expect(dispatched).toEqual([plovistaAction]);
  expect(reported()).toMatchObject([
    { promotion_name: 'Linen', creative_name: 'Shop', creative_slot: 'Linen' },
  ]);
});

test.each([
  ['wide', HorizontalCollectionScroller, stores],
  [
    'tall',
    VerticalCollectionScroller,
    { pageId: 'OurStore', action: 'OPEN_INAPP_PAGE', params: { searchedTxt: 'Mumbai' } },
  ],
])('%s tiles run their actions and are reported', (_, View, opensStores) => {
  const innerBlocks = [
    inner('linen', { title: 'Linen', buttonText: 'See the linen', plovistaAction }),
    inner('mumbai', {
      title: 'Mumbai',
      buttonText: 'Find the way',
      plovistaAction: stores,
      ___excludeParsing: ['plovistaAction'],
    }),
  ];
  const { dispatched } = renderBlock(View, { innerBlocks });
  fireEvent.press(screen.getByText('See the linen'));
  fireEvent.press(screen.getByText('See the linen'));
  fireEvent.press(screen.getByText('Find the way'));
  expect(dispatched).toEqual([plovistaAction, opensStores]);
  expect(reported()).toEqual([
    { promotion_id: 'linen', promotion_name: 'Linen', creative_name: 'Linen', creative_slot: 'Linen | 0' },
    {
      promotion_id: 'mumbai',
      promotion_name: 'Mumbai',
      creative_name: 'Mumbai',
      creative_slot: 'Mumbai | 1',
    },
  ]);
});
