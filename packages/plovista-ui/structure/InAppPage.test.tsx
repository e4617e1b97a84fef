/*
 * Renders whole pages that hold other pages and checks which texts come out, and how often. Views
 * and pages are registered once when the module loads, so the tests share them, while the opened
 * page can also come along with the action. `open` sets a page up with block data around it and
 * lets pending work finish before a test looks at the screen.
 */
import { AnimatedValueProvider } from '@plovista/app/page/scrollValue';
import { Page } from '@plovista/app/screens/Page';
import { renderOnPage } from '@plovista/app/testing/onPage';
import { registerViews } from '@plovista/app/testing/page';
import { pages } from '@plovista/core/registries/pages';
import type { ActionRecord, BlockRecord } from '@plovista/core/types';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { UiText } from '../content/UiText';
import { TabBlock } from '../tabs/TabBlock';
import { InAppPage } from './InAppPage';

registerViews({ 'test/text': UiText, 'plovista/in-app-page': InAppPage, 'plovista/tab-block': TabBlock });

const text = (content: string): BlockRecord => ({ name: 'test/text', attributes: { content } });
/**
 * The label matters within tabs, where the test finds a tab by it.
 */
const embed = (pageId: string, label?: string): BlockRecord => ({
  name: 'plovista/in-app-page',
  attributes: { pageId, label },
});
const tabs = (...innerBlocks: BlockRecord[]): BlockRecord => ({ name: 'plovista/tab-block', innerBlocks });

// `mirror` embeds its own id, which would go on without end if each embed were drawn. "wardrobe"
// and "news" aren't registered here, so their blocks are passed in by the tests.
pages.registerPages({
  shirts: { blocks: [text('All shirts for {{blockData.name}}')] },
  trousers: { blocks: [text('All trousers')] },
  mirror: { blocks: [text('A mirror'), embed('mirror')] },
});

/**
 * The name in the block data fills the placeholder in the shirts page: "All shirts for Ada" can
 * show only if the data reaches the embedded page.
 */
async function open(pageId: string, action?: ActionRecord) {
  renderOnPage(
    <AnimatedValueProvider>
      <Page pageId={pageId} action={action} />
    </AnimatedValueProvider>,
    { blockData: { name: 'Ada' } },
  );
  // An empty async `act` lets promises that have already resolved, and the state updates they
  // cause, run before the test goes on.
  await act(async () => {});
}

test('shows the page with its id, over the data of the page around it', async () => {
  await open('wardrobe', { inAppPage: { blocks: [text('The wardrobe'), embed('shirts')] } });
  // Counted rather than merely found, so a page that is drawn twice fails the test.
  expect(screen.getAllByText('The wardrobe')).toHaveLength(1);
  expect(screen.getByText('All shirts for Ada')).toBeOnTheScreen();
});

test('a page that names itself is drawn once', async () => {
  await open('mirror');
  // One match means that the outer page is drawn and the embed of itself inside it isn't.
  expect(screen.getAllByText('A mirror')).toHaveLength(1);
});

test('tabs show their pages, or the page that comes with one of them', async () => {
  // These blocks come with the tab and embed a registered page in turn, so the test covers both
  // ways of finding a page.
  const brought = { inAppPage: { blocks: [text('Brought along'), embed('trousers')] } };
  await open('wardrobe', {
    inAppPage: {
      blocks: [tabs(embed('shirts', 'Shirts'), { ...embed('news', 'News'), actionParams: brought })],
    },
  });
  // The first tab shows its page without a press.
  expect(screen.getByText('All shirts for Ada')).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('tab', { name: 'News' }));
  // The page of the pressed tab may need pending work to finish too, so it gets the same wait as
  // in `open`.
  await act(async () => {});
  expect(screen.getAllByText('Brought along')).toHaveLength(1);
  expect(screen.getByText('All trousers')).toBeOnTheScreen();
});
