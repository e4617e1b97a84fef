/*
 * Renders the three blocks against a test shop and checks what they show, hide and dispatch.
 * Product ids and collections come from the shop itself, so the blocks go through their own
 * loading. Faults, timers and missing flags then bring about the cases in which nothing may
 * appear.
 */
import { registerViews, renderBlock } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { activateQueries } from '../../queries/activateQueries';
import { CustomPairWith } from './CustomPairWith';
import { QualityCard } from './QualityCard';
import { SomeOfItsParts } from './SomeOfItsParts';

const shop = openShop();

beforeAll(() => {
  activateQueries();
  // A card of the title alone is enough to tell which products reached the strip.
  const Card = ({ blockData }: BlockViewProps) => <Text>{readProduct(blockData)?.node.title}</Text>;
  registerViews({ 'plovista/product-grid-item': Card });
});

describe('what goes with a garment', () => {
  // Checks first that nothing shows at once, then waits two real seconds, the settle time of the
  // block. The wait is inside act so that the state set by the timer is drawn before the test goes
  // on.
  const show = async (...handles: string[]) => {
    const ids = handles.map((handle) => shop.variantOf(handle).product.id);
    renderBlock(CustomPairWith, { attributes: { productIds: { value: JSON.stringify(ids) } } });
    expect(screen.queryByText('Pair With')).toBeNull();
    await act(() => new Promise((resolve) => setTimeout(resolve, 2000)));
  };

  it('shows after the page itself', async () => {
    await show('navy-hopsack-blazer', 'navy-stretch-twill-chinos');
    await screen.findByText('Navy Hopsack Blazer');
    screen.getByText('Navy Stretch Twill Chinos');
  });

  it('is not shown when nothing of it can be bought', async () => {
    await show('slate-camp-collar-linen-shirt');
    // The strip may show until its products have loaded, hence waitFor and not a single look.
    await waitFor(() => expect(screen.queryByText('Pair With')).toBeNull());
  });

  it('is nothing when the catalogue can’t be read', () => {
    // The clock is replaced before the render, as the block sets its timer when it mounts. The
    // text "shirts" is no JSON, so the ids fall back to an empty list and even the passed time
    // brings no strip.
    jest.useFakeTimers();
    renderBlock(CustomPairWith, { attributes: { productIds: { value: 'shirts' } } });
    act(() => jest.advanceTimersByTime(2000));
    jest.useRealTimers();
    expect(screen.queryByText('Pair With')).toBeNull();
  });
});

describe('the parts of a garment', () => {
  const collectionsOf = async (productHandle: string) => {
    const { data } = await shop.client().product({ productHandle });
    // The cast names the collections, which the test reads beyond the record's own type.
    const node = readProduct(data.data)?.node as { collections?: { edges: object[] } } | undefined;
    return { collections: node?.collections?.edges };
  };

  it('are told by its collections, each with the way to more', async () => {
    const attributes = await collectionsOf('white-oxford-button-down-shirt');
    const { dispatched } = renderBlock(SomeOfItsParts, { attributes });
    await screen.findByText('More than the sum of its parts');
    const titles = [
      'Cloth from the mill',
      'Collars that stand',
      'Seams without an end',
      'Mother-of-pearl buttons',
    ];
    // One pattern finds all four titles, and the comparison as a list holds their order too.
    expect(screen.getAllByText(new RegExp(titles.join('|'))).map(({ props }) => props.children)).toEqual(
      titles,
    );
    fireEvent.press(screen.getByRole('button', { name: 'Meet the mills' }));
    expect(dispatched).toMatchObject([
      {
        action: 'OPEN_WEBVIEW',
        title: 'Cloth from the mill',
        url: expect.stringContaining('/pages/fabrics'),
      },
    ]);
  });

  it('are left out when one of them can’t be loaded', async () => {
    const attributes = await collectionsOf('white-oxford-button-down-shirt');
    jest.spyOn(console, 'error').mockImplementation();
    // Set after the collections are loaded, so that the single failure hits the loading of the
    // parts.
    shop.backend.faults.push({ match: 'graphql', status: 503, times: 1 });
    renderBlock(SomeOfItsParts, { attributes });
    // Waiting for the log makes sure that the failure has happened; before it, the titles would be
    // absent anyway.
    await waitFor(() => expect(console.error).toHaveBeenCalled());
    expect(screen.queryByText('Collars that stand')).toBeNull();
  });
});

test('a card of quality leads on only where it says so', () => {
  const plovistaAction = { action: 'OPEN_CART' };
  const { dispatched } = renderBlock(QualityCard, { attributes: { title: 'Seams', plovistaAction } });
  fireEvent.press(screen.getByText('Seams'));
  expect(dispatched).toEqual([]);
  // The first card has to go, or the two would be on the screen together.
  screen.unmount();
  renderBlock(QualityCard, { attributes: { title: 'Seams', plovistaAction, hasAction: true } });
  fireEvent.press(screen.getByText('Learn more'));
  // The list comes from the first render, so this counts on both renders reporting into the same
  // one.
  expect(dispatched).toEqual([plovistaAction]);
});
