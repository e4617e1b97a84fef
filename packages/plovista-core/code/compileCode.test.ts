/*
 * Holds compiled code texts to the behaviour of the language by running each one natively and
 * through compileCode, and comparing the results. A last test covers awaiting, refusal and
 * signatures.
 */
import { signed } from '../testing/signed';
import { compileCode } from './compileCode';

/** What JavaScript itself makes of the same text. */
const runNatively = (code: string): unknown => new Function('list', code)([1, 2, 3]);
/**
 * Both runners pass an array of their own, since many texts push to list. A refused text gives
 * undefined here instead of throwing.
 */
const runSigned = (code: string): unknown => compileCode(signed(code), ['list'])?.([1, 2, 3]);

// In the first row on functions made by a loop, the results are [1, 9], [3, 8] and [5, 7]: the i++
// in the body changes the variable that the function sees, the loop's own update only that of the
// next turn.
test.each([
  // A `try` that is left before its `finally`.
  'const seen = []; const f = () => { try { return "a" } finally { seen.push((() => "b")()) } }; return [f(), seen]',
  'const seen = []; for (const n of list) { try { if (n === 2) break; seen.push(n) } finally { seen.push("f") } } return seen',
  'const seen = []; a: for (const n of list) for (;;) { try { if (n < 3) continue a; break a } finally { seen.push(n) } } return seen',
  'try { try { return 1 } finally { throw 2 } } catch (error) { list.push(error) } finally { list.push(3) } return list',
  'const f = (n) => { try { switch (n) { case 1: break; default: return n } n += 5 } finally { list.push(n) } return n }; return list.slice().map(f)',
  'function* each() { try { yield 1; return 2 } finally { yield 3 } } return [...each()]',
  // Functions that a loop makes.
  'const made = []; for (let i = 0, j = 9; i < 6; i++, j--) { if (i === 1) continue; made.push(() => [i, j]); i++ } return made.map((f) => f())',
  'const made = []; a: for (let i = 0; i < 3; i++) { if (i) made.push(() => i); else continue; break } return made.map((f) => f())',
  // Names that are used again.
  'let e = 1; try { throw { e: 2 } } catch ({ e }) { e = 3 } return e',
  'let a = 1, b = 2; const f = () => { ({ a, ...list.more } = { a: 5, c: 6 }) }; f(); [a, b, list[0] = 7] = [b, a]; return [a, b, list, list.more]',
  'const at = {}; for (at.last of list); for ([at.first] of [list]); return at',
  'class A { get() { return 1 } } class B extends A { get() { return super.get() + 1 } } return new B().get()',
])('%s', (code) => {
  expect(runSigned(code)).toEqual(runNatively(code));
});

test('a text that awaits is asynchronous, one that can’t be run right is refused, and only signed ones run', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => {});
  await expect(runSigned('try { return await list[0] } finally { await 2 }')).resolves.toBe(1);
  expect(log).not.toHaveBeenCalled();
  // A super outside a class makes spellOut throw, which compileCode logs and turns into undefined.
  expect(runSigned('return { __proto__: list, map() { return super.map() } }')).toBeUndefined();
  expect(log).toHaveBeenCalledWith(expect.any(String), expect.objectContaining({ name: 'SyntaxError' }));

  const { code, signature } = signed('return 1');
  expect(compileCode({ code, signature }, [])?.()).toBe(1);
  // A signature that has just passed is remembered together with its text, so it doesn't let
  // another text through.
  expect(compileCode({ code: 'return 2', signature }, [])).toBeUndefined();
  expect(compileCode({ code }, [])).toBeUndefined();
});
