import type { UnknownRecord } from '../types';
import { allowedName, failMissing, isBorrowing, isMissing, TemplateError } from './interpreter/access';
import { compileExpression, compileProgram, type NameReader } from './interpreter/compile';
import { createScope, type Evaluate, type Names, type Scope } from './interpreter/scope';
import type { ReadName } from './names';

/** Gives a text, or the value itself for a text that is one unescaped tag and nothing else. It fails by throwing. */
export type Template = (names: Names) => unknown;

interface Part {
  kind: 'text' | 'write' | 'escape' | 'run';
  code: string;
}

export const hasTag = (text: string) => text.includes('{{') || text.includes('<%');

const tags = /\{\{(.*?)\}\}|<%([=-]?)(.*?)%>/gs;

function split(text: string): Part[] {
  const parts: Part[] = [];
  let end = 0;
  const addText = (code: string) => code && parts.push({ kind: 'text', code });
  for (const { 0: tag, 1: braced, 2: mark, 3: code = '', index } of text.matchAll(tags)) {
    addText(text.slice(end, index));
    end = index + tag.length;
    if (braced !== undefined) parts.push({ kind: 'write', code: braced });
    else parts.push({ kind: mark === '=' ? 'escape' : mark === '-' ? 'write' : 'run', code });
  }
  addText(text.slice(end));
  return parts;
}

const entities: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

/** Makes a value safe to stand in markup. An entity that is already one stays, as money formats hold them. */
const escapeMarkup = (value: unknown) =>
  value === undefined || value === null
    ? ''
    : String(value).replace(/[<>"']|&(?!#?\w+;)/g, (character) => entities[character] ?? character);

const path = /^\s*([a-z_$][\w$]*)((?:\.[a-z_$][\w$]*|\[\d+\])*)\s*$/i;
const keyword = /^(?:echo|false|import|new|null|super|this|true|undefined)$/;

/** Most tags are a path into the data, which needs no parser. */
function compilePath(code: string, readName: (name: string) => ReadName): ReadName | undefined {
  const [, name = '', rest = ''] = path.exec(code) ?? [];
  if (!name || keyword.test(name)) return undefined;
  const keys = (rest.match(/[\w$]+/g) ?? []).map(allowedName);
  if (keys.some(isBorrowing)) return undefined;
  const read = readName(name);
  return (names) => {
    let value = read(names);
    // Nothing in the app runs more often than this loop, so it calls no function.
    for (let i = 0; i < keys.length; i += 1) {
      const key = keys[i] as string;
      if (value === null || value === undefined) failMissing(key);
      value = (value as UnknownRecord)[key];
    }
    return value;
  };
}

const write = ({ run }: Scope, value: unknown): void => {
  if (value !== undefined && value !== null) run.output += value;
};

/**
 * `echo` writes into the output. Inside `try` an absent value fails, so that the value which the `catch` writes in
 * its place shows: `try { echo(pageState.count) } catch (e) { echo(0) }`.
 */
const echo: Evaluate = (scope) => (value: unknown) => {
  if (scope.run.guards > 0 && isMissing(value)) throw new TemplateError('There is nothing to write');
  write(scope, value);
};

const withoutSemicolon = (code: string) => code.replace(/;\s*$/, '');

/** Code may begin a loop or a condition around the texts that follow it, so all parts become one program. */
function compileCode(parts: Part[], readFree: NameReader, toOutput: (value: unknown) => unknown): Template {
  const writers = new Map<string, Evaluate>([
    ['$write', (scope) => (value: unknown) => write(scope, value)],
    ['$escape', (scope) => (value: unknown) => write(scope, toOutput(value))],
  ]);
  const toCode = ({ kind, code }: Part) => {
    if (kind === 'run') return code;
    return kind === 'text' ? `$write(${JSON.stringify(code)});` : `$${kind}((${withoutSemicolon(code)}\n));`;
  };
  const run = compileProgram(parts.map(toCode).join('\n'), (name) => writers.get(name) ?? readFree(name));
  return (names) => {
    const scope = createScope(names);
    run(scope);
    return scope.run.output;
  };
}

export function compileTemplate(
  text: string,
  readName: (name: string) => ReadName,
  escapes = true,
): Template {
  const parts = split(text);
  const toOutput = escapes ? escapeMarkup : (value: unknown) => value;

  const readFree: NameReader = (name) => {
    if (name === 'echo') return echo;
    const read = readName(name);
    return ({ run }) => read(run.names);
  };
  const compileValue = (code: string): Evaluate => {
    const read = compilePath(code, readName);
    return read ? ({ run }) => read(run.names) : compileExpression(withoutSemicolon(code), readFree);
  };

  if (parts.some(({ kind }) => kind === 'run')) return compileCode(parts, readFree, toOutput);

  const [only] = parts;
  if (parts.length === 1 && only?.kind === 'write' && !/\becho\b/.test(only.code)) {
    const read = compilePath(only.code, readName);
    if (read) return read;
    const value = compileValue(only.code);
    return (names) => value(createScope(names));
  }

  const values = parts.map(({ kind, code }): Evaluate => {
    if (kind === 'text') return () => code;
    const value = compileValue(code);
    return kind === 'escape' ? (scope) => toOutput(value(scope)) : value;
  });
  return (names) => {
    const scope = createScope(names);
    for (const value of values) write(scope, value(scope));
    return scope.run.output;
  };
}
