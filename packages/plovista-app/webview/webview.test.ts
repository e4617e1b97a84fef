/*
 * Runs the web view's two entry points, for addresses about to load and for messages of a page,
 * together with the real rules and trust checks. Both end in the same onAction mock, which is
 * cleared before each test so that calls can be counted from zero. activateHooks has to come
 * first, because the list of rules starts out empty. Nothing here removes the filters that tests
 * add, so later tests run with them too.
 */
import { addFilter } from '@plovista/core/hooks/bus';
import { onEvent } from '@plovista/core/hooks/events';
import { webViewHandleOnMessage } from './messages';
import { activateHooks, webViewCanHandleCurrentUrl } from './urlRules';

activateHooks();
const onAction = jest.fn(async () => undefined);
beforeEach(() => onAction.mockClear());

describe('addresses that a web view is about to load', () => {
  // The two embedded maps are turned down by the lookahead in googleMaps. The last address has
  // "tel:" inside "hotel:booking", which a contact rule searching anywhere in the text would take.
  test.each([
    ['tel:+911234567', true],
    ['whatsapp://send?text=hi', true],
    ['https://api.whatsapp.com/send?text=hi', true],
    ['https://www.google.com/maps/place/x', true],
    ['https://maps.google.com/?q=x&output=embed', false],
    ['https://www.google.com/maps/embed?pb=1', false],
    ['https://maps.app.goo.gl/AbC123', true],
    ['https://shop.example/products/a', false],
    ['https://shop.example/hotel:booking', false],
  ])('%s', (url, isTaken) => {
    expect(webViewCanHandleCurrentUrl({ url }, onAction)).toBe(isTaken);
    // The result and the action belong together: true means that the action has been started,
    // false that the view loads the address itself.
    expect(onAction).toHaveBeenCalledTimes(isTaken ? 1 : 0);
    if (isTaken) expect(onAction).toHaveBeenCalledWith(expect.objectContaining({ action: 'OPEN_URL' }));
  });

  test('a frame within a page stays there, unless it leads to another app', () => {
    // A web address in a frame is refused before any rule is read, even though a rule names this
    // host. The other scheme is no page, so it goes on to the rules.
    const framed = (url: string) => webViewCanHandleCurrentUrl({ url, isTopFrame: false }, onAction);
    expect(framed('https://www.facebook.com/tr')).toBe(false);
    expect(framed('whatsapp://send?text=hi')).toBe(true);
  });

  test('a view can deny rules, or allow only some', () => {
    const facebook = { url: 'https://www.facebook.com/shop' };
    const mail = { url: 'mailto:a@b.c' };
    const denied = { deniedPatterns: ['social-media-filters'] };
    expect(webViewCanHandleCurrentUrl(facebook, onAction, denied)).toBe(false);
    expect(webViewCanHandleCurrentUrl(mail, onAction, denied)).toBe(true);
    // An empty list allows every rule, but one entry shuts out all rules that it doesn't name.
    const allowed = { allowedPatterns: ['core-custom-schema'] };
    expect(webViewCanHandleCurrentUrl(facebook, onAction, allowed)).toBe(false);
  });

  test('an expression with a memory takes the same address twice', () => {
    // After a match in "pay:1" a global expression has lastIndex 4, and the next search from there
    // would find nothing. The second call succeeds because matches() sets it back to 0.
    const rule = { id: 'pay', regex: /pay:/g, action: { action: 'PAY' } };
    addFilter('webview-custom-url-filters', 'test', (rules) => [rule, ...rules]);
    expect(webViewCanHandleCurrentUrl({ url: 'pay:1' }, onAction)).toBe(true);
    expect(webViewCanHandleCurrentUrl({ url: 'pay:1' }, onAction)).toBe(true);
  });
});

describe('messages of a web page', () => {
  const heard = jest.fn();
  onEvent('plovista-webview-message', heard);
  beforeEach(() => heard.mockClear());
  // Page and view give the same address here, so trust hangs on comparing it with the source's.
  const send = (data: string, url: string) =>
    webViewHandleOnMessage(
      { nativeEvent: { data, url } },
      { onAction, url, source: { uri: 'https://quiz.example/' } },
    );
  // `step` stands beside the action to show what is left of a message when its action is taken
  // out.
  const deletion = JSON.stringify({ step: 1, plovistaAction: { action: 'DELETE_ACCOUNT' } });

  test('the page that the app opened may run an action', () => {
    send(deletion, 'https://quiz.example/end');
    expect(onAction).toHaveBeenCalledWith(expect.objectContaining({ action: 'DELETE_ACCOUNT' }));
    expect(heard).not.toHaveBeenCalled();
  });

  test('another page may not, and no filter sees what it asked for; its message is still told', () => {
    const seen: unknown[] = [];
    addFilter('plovista-webview-message-data', 'test', (data) => {
      seen.push(data);
      return data;
    });
    send(deletion, 'https://evil.example/');
    expect(onAction).not.toHaveBeenCalled();
    // The action is dropped before the filters run, so a plug-in can't pass it on by returning its
    // data unchanged.
    expect(seen).toEqual([{ step: 1 }]);
    expect(heard).toHaveBeenCalledWith(expect.objectContaining({ data: { step: 1 } }));
  });

  test('markup of the app may run an action, and a page that it led to may not say that it is that markup', () => {
    // The page says 'null' both times; only the view's address differs between the calls.
    const sendFrom = (viewUrl: string) =>
      webViewHandleOnMessage(
        { nativeEvent: { data: deletion, url: 'null' } },
        { onAction, url: viewUrl, source: { html: '<a href="https://evil.example">' } },
      );
    sendFrom('https://evil.example/');
    expect(onAction).not.toHaveBeenCalled();
    sendFrom('about:blank');
    // One call in total, so the first message started nothing.
    expect(onAction).toHaveBeenCalledTimes(1);
  });

  test('one that is too deep to be walked ends nothing', () => {
    jest.spyOn(console, 'error').mockImplementation(() => {});
    const depth = 100_000;
    // Written as text, level by level: a depth of 2 would give {"a":{"a":1}}.
    const params = `${'{"a":'.repeat(depth)}1${'}'.repeat(depth)}`;
    // An error that got out of webViewHandleOnMessage would fail the test at this call.
    send(`{"plovistaAction":{"action":"GO_BACK","params":${params}}}`, 'https://quiz.example/end');
    expect(onAction).not.toHaveBeenCalled();
  });

  test('a text that is no JSON is an empty message', () => {
    send('hello', 'https://quiz.example/');
    expect(heard).toHaveBeenCalledWith(expect.objectContaining({ data: {} }));
  });
});
