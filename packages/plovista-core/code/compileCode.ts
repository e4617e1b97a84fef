import { parse } from 'acorn';
import Sval from 'sval';
import { logError } from '../log/developerLog';
import type { SignedCode } from '../types';
import { spellOut } from './spellOut';
import { verifyCode } from './verifyCode';

// biome-ignore lint/suspicious/noExplicitAny: what a code text takes and gives is agreed between it and its caller
export type CompiledCode = (...args: any[]) => any;

const compiled = new Map<string, CompiledCode | undefined>();

/**
 * Turns a signed code text, the body of a function of the given parameters, into that function. Gives nothing for
 * a text that was not signed or can't be run. A text that awaits becomes an asynchronous function.
 */
export function compileCode({ code, signature }: SignedCode, parameters: string[]): CompiledCode | undefined {
  const key = JSON.stringify([code, signature, parameters]);
  if (!compiled.has(key)) {
    compiled.set(key, verifyCode(code, signature) ? compile(code, parameters) : undefined);
  }
  return compiled.get(key);
}

/** Whether a part of a text awaits. What the functions inside it do is their own matter. */
function awaits(node: unknown): boolean {
  if (typeof node !== 'object' || node === null) return false;
  const { type = '', await: isAwaitingLoop } = node as { type?: string; await?: boolean };
  if (type === 'AwaitExpression' || isAwaitingLoop) return true;
  return !type.includes('Function') && Object.values(node).some(awaits);
}

const options = { ecmaVersion: 'latest' } as const;
const asBody = { ...options, allowReturnOutsideFunction: true, allowAwaitOutsideFunction: true };

function compile(code: string, parameters: string[]): CompiledCode | undefined {
  // Release builds of the phone's engine have neither `eval` nor `new Function`, so an interpreter runs the text. It keeps
  // the text apart from the app's own globals, but for the platform object.
  const interpreter = new Sval({ ecmaVer: 'latest', sourceType: 'script', sandBox: true });
  interpreter.import({ ___plovista: globalThis.___plovista });
  try {
    const async = code.includes('await') && awaits(parse(code, asBody)) ? 'async ' : '';
    const text = `exports.run = ${async}function (${parameters.join(', ')}) {\n${code}\n}`;
    // The interpreter has a parser of its own, which would have to be loaded besides.
    interpreter.run(parse(spellOut(text, options), options));
    return interpreter.exports.run as CompiledCode;
  } catch (error) {
    logError('A signed code text can’t run', error);
    return undefined;
  }
}
