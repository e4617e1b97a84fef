import { storage } from '@plovista/platform/storage';
import { signed } from '../testing/signed';
import { resetCodeCache } from './bundles';
import { prepareStartBundle, runStartBundle } from './startBundle';

const served: Record<string, string> = {};
const fetched = jest.fn(async (url: string) => new Response(served[url]));

const bundleOf = (answer: number) => {
  const { code, signature } = signed(`exports.answer = ${answer};`);
  served['https://x/start.js'] = code;
  return { url: 'https://x/start.js', signature };
};

/** A new process, with what the last one stored. */
function start(bundle: ReturnType<typeof bundleOf>) {
  resetCodeCache();
  fetched.mockClear();
  prepareStartBundle();
  return runStartBundle(bundle);
}

beforeEach(async () => {
  await storage.remove('start-bundle');
  globalThis.fetch = fetched as unknown as typeof fetch;
  for (const level of ['error', 'log'] as const) jest.spyOn(console, level).mockImplementation(() => {});
});

test('the bundle of the last start runs without being fetched, until the shop has another', async () => {
  const first = bundleOf(1);
  expect(await start(first)).toEqual({ answer: 1 });
  expect(fetched).toHaveBeenCalledTimes(1);
  expect(await start(first)).toEqual({ answer: 1 });
  expect(fetched).not.toHaveBeenCalled();

  expect(await start(bundleOf(2))).toEqual({ answer: 2 });
  expect(fetched).toHaveBeenCalledTimes(1);
});

test.each([
  ['was changed', (text: string) => text.replace('answer = 1', 'answer = 9')],
  ['was cut off', (text: string) => text.slice(0, -9)],
  ['is another thing', () => '[1]'],
])('a stored bundle that %s is fetched anew', async (_, damage) => {
  const bundle = bundleOf(1);
  await start(bundle);
  await storage.set('start-bundle', damage((await storage.get('start-bundle')) ?? ''));
  expect(await start(bundle)).toEqual({ answer: 1 });
  expect(fetched).toHaveBeenCalledTimes(1);
});
