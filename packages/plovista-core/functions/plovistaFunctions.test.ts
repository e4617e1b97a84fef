import { signed } from '../testing/signed';
import { functionStore } from './functionStore';
import { plovistaFunctions } from './plovistaFunctions';

const { registerPlovistaFn, runPlovistaFunction } = plovistaFunctions;
type Lines = string[] | Promise<string[]>;

beforeEach(() => void jest.spyOn(console, 'error').mockImplementation(() => {}));

test('without functions the value stays as it is', async () => {
  expect(await runPlovistaFunction('nobody', 7)).toBe(7);
});

test('functions of a trigger follow each other, past one that fails and one that is not there', async () => {
  const append = (line: string) => async (lines: Lines) => [...(await lines), line];
  registerPlovistaFn({ trigger: 'cart', namespace: 'a', fn: append('gift') });
  registerPlovistaFn({ trigger: 'cart', namespace: 'b', fn: () => Promise.reject(new Error('no')) });
  registerPlovistaFn({ trigger: 'cart', functionName: 'missing' });
  registerPlovistaFn({ trigger: 'cart', functionName: 'wrap' });
  functionStore.addFunction('wrap', append('wrapping'));
  expect(await runPlovistaFunction('cart', ['shirt'])).toEqual(['shirt', 'gift', 'wrapping']);
});

test('a text runs when it is signed, and else leaves the value alone', async () => {
  const { code, signature } = signed('return (await input) + dependencies.more;');
  functionStore.addFunction('text', code, signature);
  functionStore.addFunction('forged', code);
  registerPlovistaFn({ trigger: 'total', functionName: 'text' });
  registerPlovistaFn({ trigger: 'total', functionName: 'forged' });
  expect(await runPlovistaFunction('total', 1, { more: 2 })).toBe(3);
});
