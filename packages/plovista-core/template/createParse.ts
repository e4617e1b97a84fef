import type { UnknownRecord } from '../types';
import { compileTemplate, hasTag, type Template } from './compileTemplate';
import type { Names } from './interpreter/scope';
import { createNameTable } from './names';
import { holdsOnlyTexts } from './outside';

export interface ParseRequest {
  /** Any record, as a page description holds it. */
  template?: object | null;
  data?: UnknownRecord | null;
  /** Lets `<%=` write values as they are, at the top level of the record. */
  __experimentalEjs?: boolean;
}

/**
 * Evaluates every value of the record `template` against `data`: texts as templates, records and lists value by value,
 * anything else as it is. A template that fails gives the empty text; `log` shows it on the console. Records marked as
 * from outside stay as they are.
 */
export type Parse = (request: ParseRequest, log?: boolean) => UnknownRecord;

/** Page descriptions hold some thousand templates; a text made anew for each use must not fill the memory. */
const maxCompiled = 10_000;

/** Records and lists of a page description. Components, elements and instances of classes are values of their own. */
function isRecord(value: unknown): value is UnknownRecord {
  if (typeof value !== 'object' || value === null) return false;
  if (Array.isArray(value)) return true;
  const prototype = Object.getPrototypeOf(value);
  // Nearly every record has the first of them. One of another frame or interpreter has an equal of it.
  const isPlain =
    prototype === Object.prototype || prototype === null || Object.getPrototypeOf(prototype) === null;
  return isPlain && !('$$typeof' in value);
}

/** What data sources ask with, once it has been evaluated as part of a block: they evaluate what a page gives them. */
const evaluated = new WeakSet<object>();
/** The second is one that a block hands on to the list which it draws. */
const sourceKeys = new Set(['dataSource', 'customDataSource']);

const lists = (keys: unknown, key: string) => Array.isArray(keys) && keys.includes(key);

export function createParse(builtIns: UnknownRecord): Parse {
  const nameTable = createNameTable(builtIns);
  const escaping = new Map<string, Template>();
  const plain = new Map<string, Template>();

  const compile = (text: string, escapes: boolean): Template => {
    try {
      return compileTemplate(text, nameTable.reader, escapes);
    } catch (error) {
      return () => {
        throw error;
      };
    }
  };

  const evaluate = (text: string, names: Names, escapes: boolean, log: boolean): unknown => {
    const compiled = escapes ? escaping : plain;
    let template = compiled.get(text);
    if (!template) {
      if (compiled.size >= maxCompiled) compiled.clear();
      template = compile(text, escapes);
      compiled.set(text, template);
    }
    try {
      return template(names);
    } catch (error) {
      if (log) console.log(`Template failed: ${text}`, error);
      return '';
    }
  };

  const parseRecord = (
    template: UnknownRecord,
    names: Names,
    escapes: boolean,
    log: boolean,
  ): UnknownRecord => {
    // Most values stay as they are, and copying all at once is the cheapest way to keep them.
    const result: UnknownRecord = { ...template };
    const excluded = template.___excludeParsing;
    for (const key in result) {
      const value = result[key];
      if (typeof value === 'string') {
        if (hasTag(value) && !lists(excluded, key)) result[key] = evaluate(value, names, escapes, log);
      } else if (isRecord(value) && !holdsOnlyTexts(value) && !lists(excluded, key)) {
        const inner = parseRecord(value, names, true, log);
        if (sourceKeys.has(key) && isRecord(inner.attributes)) evaluated.add(inner.attributes);
        result[key] = inner;
      }
    }
    return result;
  };

  return ({ template, data, __experimentalEjs = false }, log = false) => {
    if (!template) return {};
    if (holdsOnlyTexts(template as UnknownRecord) || evaluated.has(template)) return { ...template };
    const names: Names = { data: data ?? {} };
    if (nameTable.refresh(names.data)) {
      escaping.clear();
      plain.clear();
    }
    return parseRecord(template as UnknownRecord, names, !__experimentalEjs, log);
  };
}
