import type { UnknownRecord } from '../../types';
import { allowedName, TemplateError } from './access';

/** What the templates of one record see. */
export interface Names {
  data: UnknownRecord;
  /** All names with those that callbacks add, once a template has needed them. */
  extended?: UnknownRecord;
}

/** One evaluation of a template. */
export interface Run {
  names: Names;
  output: string;
  steps: number;
  /** How many `try` blocks with a `catch` are being run. */
  guards: number;
  /** The template has given its value, so its functions do nothing any more. */
  isOver: boolean;
  /** Its functions that may be part of the value. */
  functions?: Set<unknown>;
}

/** Holds the variables of a block of code while it runs, in the order in which the block declared them. */
export interface Scope {
  run: Run;
  values: unknown[];
  outer?: Scope;
}

/** What code is compiled to. */
export type Evaluate = (scope: Scope) => unknown;
export type Assign = (scope: Scope, value: unknown) => void;

export const createScope = (names: Names): Scope => ({
  run: { names, output: '', steps: 0, guards: 0, isOver: false },
  values: [],
});

const maxSteps = 1_000_000;

/** Thrown past every `catch` of the template. */
export const exhausted = new TemplateError('The template does not come to an end');

/** Counts a turn of a loop or a call, so that no template runs for ever. */
export function countStep(run: Run): void {
  run.steps += 1;
  if (run.steps > maxSteps) throw exhausted;
}

/** The variables that a block of code declares, as they are known while it is compiled. */
export class Block {
  private readonly names: string[] = [];
  private readonly constants = new Set<string>();

  constructor(private readonly outer?: Block) {}

  get isEmpty(): boolean {
    return this.names.length === 0;
  }

  declare(name: string, isConstant = false): void {
    if (!this.names.includes(name)) this.names.push(allowedName(name));
    if (isConstant) this.constants.add(name);
  }

  /** Finds a variable in this block or in one around it; none means that the name is not the template's own. */
  find(name: string): { depth: number; place: number; isConstant: boolean } | undefined {
    let depth = 0;
    for (let block: Block | undefined = this; block; block = block.outer, depth += 1) {
      const place = block.names.indexOf(name);
      if (place >= 0) return { depth, place, isConstant: block.constants.has(name) };
    }
    return undefined;
  }
}

function outerScope(scope: Scope, depth: number): Scope {
  let found = scope;
  for (let left = depth; left > 0 && found.outer; left -= 1) found = found.outer;
  return found;
}

export function readVariable(depth: number, place: number): Evaluate {
  if (depth === 0) return (scope) => scope.values[place];
  return (scope) => outerScope(scope, depth).values[place];
}

export function writeVariable(depth: number, place: number): Assign {
  return (scope, value) => {
    outerScope(scope, depth).values[place] = value;
  };
}
