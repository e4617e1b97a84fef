import Sval from 'sval';
import type { SignedCode } from '../types';
import { verifyCode } from './verifyCode';

// biome-ignore lint/suspicious/noExplicitAny: what a code text takes and gives is agreed between it and its caller
export type CompiledCode = (...args: any[]) => any;

const compiled = new Map<string, CompiledCode | undefined>();

/**
 * Turns a signed code text, the body of a function of the given parameters, into that function. Gives nothing for
 * a text that was not signed or does not parse. A text that uses `await` becomes an asynchronous function.
 */
export function compileCode({ code, signature }: SignedCode, parameters: string[]): CompiledCode | undefined {
  const key = JSON.stringify([code, signature, parameters]);
  if (!compiled.has(key)) {
    compiled.set(key, verifyCode(code, signature) ? compile(code, parameters) : undefined);
  }
  return compiled.get(key);
}

function compile(code: string, parameters: string[]): CompiledCode | undefined {
  // Release builds of the phone's engine have neither `eval` nor `new Function`, so an interpreter runs the text. It keeps
  // the text apart from the app's own globals, but for the platform object.
  const interpreter = new Sval({ ecmaVer: 'latest', sourceType: 'script', sandBox: true });
  interpreter.import({ ___plovista: globalThis.___plovista });
  const async = /\bawait\b/.test(code) ? 'async ' : '';
  try {
    interpreter.run(`exports.run = ${async}function (${parameters.join(', ')}) {\n${code}\n}`);
    return interpreter.exports.run as CompiledCode;
  } catch {
    return undefined;
  }
}
