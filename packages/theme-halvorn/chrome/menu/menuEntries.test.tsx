/*
 * Presses menu entries and collection tiles and checks two results: the actions dispatched and the
 * calls to GoogleAnalytics. That function alone is mocked, so reportPromotion really runs and its
 * output is seen in the mock's calls.
 */
import { renderBlock } from '@plovista/app/testing/page';
import { fireEvent, screen } from '@testing-library/react-native';
import { GoogleAnalytics } from '../../analytics/GoogleAnalytics';
import { HvnActionBar } from './HvnActionBar';
import { HvnCollectionTiles } from './HvnCollectionTiles';
import { HvnPromoMenuItem } from './HvnPromoMenuItem';

jest.mock('../../analytics/GoogleAnalytics');
const report = jest.mocked(GoogleAnalytics);
// The mock is shared by the tests, and calls left from one would spoil the counts of the next.
beforeEach(() => report.mockClear());

const plovistaAction = { action: 'OPEN_INAPP_PAGE', pageId: 'policy' };
const screenView = { screen_name: 'policy screen', screen_class: 'Policy' };

// Each row holds the name, the attributes, the number of actions expected and the reports
// expected. A view is reported just where there is an action and both screen fields are given.
test.each([
  ['runs its action and reports a view', { plovistaAction, ...screenView }, 1, [['screen_view', screenView]]],
  ['reports no view without its class', { plovistaAction, screen_name: 'policy screen' }, 1, []],
  ['is only there to be read without an action', screenView, 0, []],
  ['takes no presses while its action runs', { plovistaAction, loading: true }, 0, []],
])('an entry %s', (_, attributes, runs, reports) => {
  const { dispatched } = renderBlock(HvnActionBar, { attributes: { text: 'Policy', ...attributes } });
  fireEvent.press(screen.getByText('Policy'));
  expect(dispatched).toHaveLength(runs);
  expect(report.mock.calls).toEqual(reports);
});

test('a promoted entry is reported also where it leads nowhere', () => {
  const { dispatched } = renderBlock(HvnPromoMenuItem, { attributes: { title: 'Gift cards', tag: 'new' } });
  // The tag 'new' is found as 'NEW' because the entry draws it in capitals; a press on it reaches
  // the touchable around it.
  fireEvent.press(screen.getByText('NEW'));
  expect(dispatched).toEqual([]);
  // The id is random, so just its type can be checked.
  const items = {
    promotion_id: expect.any(Number),
    promotion_name: 'Gift cards',
    creative_name: 'Shop',
    creative_slot: 'Gift cards',
  };
  expect(report.mock.calls).toEqual([['select_promotion', { items }]]);
});

test('a tile counts one of two quick presses, with its place in the row, and one without a picture is left out', () => {
  const tile = (collectionTitle: string, url?: string) => ({
    name: 'halvorn/collection-tile',
    clientId: collectionTitle,
    attributes: { collectionTitle, collectionBanner: { url }, plovistaAction },
  });
  // Socks has no picture and isn't drawn, yet Linen after it keeps index 2. The last title is a
  // template that is filled from `blockData`, so the report must carry 'Linen' and not the braces.
  const innerBlocks = [tile('Shirts', 'a.jpg'), tile('Socks'), tile('{{blockItem.season}}', 'b.jpg')];
  const { dispatched } = renderBlock(HvnCollectionTiles, { innerBlocks, blockData: { season: 'Linen' } });
  expect(screen.queryByText('Socks')).toBeNull();
  fireEvent.press(screen.getByText('Linen'));
  // The second press follows with no pause and must be swallowed, leaving one action and one
  // report.
  fireEvent.press(screen.getByText('Linen'));
  expect(dispatched).toEqual([plovistaAction]);
  expect(report.mock.calls).toHaveLength(1);
  // The row has no title here, hence 'NA' as the creative name.
  expect(report.mock.calls[0]?.[1]?.items).toMatchObject({
    promotion_name: 'Linen',
    creative_name: 'NA',
    creative_slot: 'Linen | 2',
  });
});
