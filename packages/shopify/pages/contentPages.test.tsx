import { ErrorBlock } from '@plovista/app/blocks/ErrorBlock';
import { registerTable, registerViews, renderPage } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import { pages } from '@plovista/core/registries/pages';
import { Card } from '@plovista/ui/content/card/Card';
import { InAppPage } from '@plovista/ui/structure/InAppPage';
import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { utilityBlocks } from '../blocks/utility/utilityBlocks';
import { registerTemplateFunctions } from '../data/format/templateFunctions';
import { openShop } from '../testing/openShop';
import { contentPages } from './contentPages';
import { notFoundPages } from './notFoundPages';

const shop = openShop();

interface WebAttributes {
  source: { uri?: string; html?: string };
}

const WebPage = ({ attributes: { source } }: BlockViewProps<WebAttributes>) => (
  <Text testID="web">{source.uri ?? source.html?.replace(/^.*<\/style>/, '')}</Text>
);

beforeAll(() => {
  registerTemplateFunctions();
  pages.registerDefaultPages({ ...contentPages, ...notFoundPages });
  registerTable(utilityBlocks);
  registerViews({
    'plovista/card': Card,
    'plovista/error-block': ErrorBlock,
    'plovista/in-app-page': InAppPage,
    'plovista/webview': WebPage,
  });
});

const text = (body: string) => ({ body, onlineStoreUrl: 'https://shop.example/faq' });

test.each([
  ['its text', text('<p>{{1 + 1}}</p>'), null, '<p>{{1 + 1}}</p>'],
  ['its web page where it has no text', text(''), null, 'https://shop.example/faq?from_mobile_app=1'],
  ['that it is nowhere to be read', { body: '', onlineStoreUrl: null }, null, 'Page Not Found'],
  ['that there is none', null, null, 'Page Not Found'],
  ['that the shop could not be asked', undefined, new Error('offline'), 'Something went wrong'],
])('a page of the shop shows %s', async (_, page, blockDataError, expected) => {
  const blockData = page === undefined ? {} : { data: { data: { page } } };
  renderPage('pageDetail', { blockData, pageState: { blockDataError } });
  await screen.findByText(expected);
  expect(screen.queryAllByTestId('web')).toHaveLength(page?.onlineStoreUrl ? 1 : 0);
});

test('the journal lists its articles, each of which opens, and says when there are none', async () => {
  const [blog] = shop.records.blogs;
  const [article] = blog?.articles ?? [];
  const open = (id?: string) => renderPage('postList', { currentAction: { params: { id } } });
  const { dispatched, unmount } = open(blog?.id);
  fireEvent.press(await screen.findByText(String(article?.title)));
  expect(dispatched).toMatchObject([
    { action: 'OPEN_POST_DETAIL_PAGE', params: { pageData: { node: { id: article?.id } } } },
  ]);
  unmount();

  if (blog) blog.articles = [];
  open(blog?.id);
  await screen.findByText('There are no articles here');
});
