import { render, screen } from '@testing-library/react-native';
import * as react from 'react';
import * as reactNative from 'react-native';
import { signed } from '../testing/signed';
import { bundleCodeCache, loadBundle, offerModules, resetCodeCache } from './bundles';
import { RemoteComponent } from './RemoteComponent';

offerModules({ react: () => react, 'react-native': () => reactNative });

const served: Record<string, string> = {};
const fetched = jest.fn(
  async (url: string) => new Response(served[url] ?? '', { status: served[url] ? 200 : 404 }),
);

beforeEach(() => {
  resetCodeCache();
  fetched.mockClear();
  globalThis.fetch = fetched as unknown as typeof fetch;
  for (const level of ['error', 'log'] as const) jest.spyOn(console, level).mockImplementation(() => {});
});

test('a bundle is fetched and run once; one that failed is run again', async () => {
  const counting = signed('exports.answer = 42;');
  served['https://x/a.js'] = counting.code;
  const bundle = { url: 'https://x/a.js', signature: counting.signature };
  const first = await loadBundle(bundle);
  expect(first).toEqual({ answer: 42 });
  expect(await loadBundle(bundle)).toBe(first);
  expect(fetched).toHaveBeenCalledTimes(1);

  expect(await loadBundle({ url: 'https://x/missing.js' })).toBeUndefined();
  expect(bundleCodeCache['https://x/missing.js']).toBeUndefined();
});

test('a bundle that fails has no exports, also when a function inside it would wait', async () => {
  const failing = signed(`
    exports.load = async () => { await 1; };
    throw new Error('no');
  `);
  served['https://x/failing.js'] = failing.code;
  expect(await loadBundle({ url: 'https://x/failing.js', signature: failing.signature })).toBeUndefined();
});

test('a bundle that was changed on its way does not run', async () => {
  const { code, signature } = signed('exports.answer = 42;');
  served['https://x/b.js'] = code.replace('42', '43');
  expect(await loadBundle({ url: 'https://x/b.js', signature })).toBeUndefined();
});

test('a remote component is drawn, and one that fails leaves its neighbours standing', async () => {
  const { code, signature } = signed(`
    const { createElement } = require('react');
    const { Text } = require('react-native');
    exports.Greeting = ({ name }) => createElement(Text, null, 'Hello ' + name);
    exports.Broken = () => { throw new Error('no'); };
  `);
  const url = 'https://x/c.js';
  served[url] = code;
  render(
    <>
      <RemoteComponent url={url} signature={signature} componentName="Broken" />
      <RemoteComponent url={url} signature={signature} componentName="Greeting" props={{ name: 'Ada' }} />
      <RemoteComponent url={url} signature={signature} componentName="Unknown" />
    </>,
  );
  expect(await screen.findByText('Hello Ada')).toBeTruthy();
});
