import type { AsyncFilter } from '../hooks/points';
import { signed } from '../testing/signed';
import { functionStore } from './functionStore';
import { plovistaFunctions } from './plovistaFunctions';

const { registerPlovistaFn, runPlovistaFunction } = plovistaFunctions;

declare module '../hooks/points' {
  interface Filters {
    'test-lines': AsyncFilter<string[]>;
    'test-total': AsyncFilter<number, [about?: { more: number }]>;
  }
}

beforeEach(() => void jest.spyOn(console, 'error').mockImplementation(() => {}));

test('without functions the value stays as it is', async () => {
  expect(await runPlovistaFunction('test-total', 7)).toBe(7);
});

test('functions of a trigger follow each other, past one that fails and one that is not there', async () => {
  const append = (line: string) => async (lines: string[] | Promise<string[]>) => [...(await lines), line];
  registerPlovistaFn({ trigger: 'test-lines', namespace: 'a', fn: append('gift') });
  registerPlovistaFn({ trigger: 'test-lines', namespace: 'b', fn: () => Promise.reject(new Error('no')) });
  registerPlovistaFn({ trigger: 'test-lines', functionName: 'missing' });
  registerPlovistaFn({ trigger: 'test-lines', functionName: 'wrap' });
  functionStore.addFunction('wrap', append('wrapping'));
  expect(await runPlovistaFunction('test-lines', ['shirt'])).toEqual(['shirt', 'gift', 'wrapping']);
});

test('a text runs when it is signed, and else leaves the value alone', async () => {
  const { code, signature } = signed('return (await input) + dependencies.more;');
  functionStore.addFunction('text', code, signature);
  functionStore.addFunction('forged', code);
  registerPlovistaFn({ trigger: 'test-total', functionName: 'text' });
  registerPlovistaFn({ trigger: 'test-total', functionName: 'forged' });
  expect(await runPlovistaFunction('test-total', 1, { more: 2 })).toBe(3);
});
