import type { Expression, Node, Pattern, Statement } from 'acorn';
import { TemplateError } from './access';
import type { Assign, Block, Evaluate, Scope } from './scope';

/** How a statement ended: undefined when the next one follows. */
export type Completion = undefined | typeof broken | typeof continued | Returned;
export type Execute = (scope: Scope) => Completion;

export const broken = Symbol('break');
export const continued = Symbol('continue');

export class Returned {
  constructor(readonly value: unknown) {}
}

/** The parts that compile each other's inner code. `block` is where the code stands. */
export interface Compiler {
  /** Set once the code is known to make functions. */
  makesFunctions: boolean;
  expression(node: Expression, block: Block): Evaluate;
  statement(node: Statement, block: Block): Execute;
  /** A list of statements with variables of its own. */
  statements(nodes: Statement[], block: Block): Execute;
  /** Takes a value apart into variables or properties. Constants can only be set where they are declared. */
  pattern(node: Pattern, block: Block, declares?: boolean): Assign;
  /** Reads a name that the template did not declare. */
  name(name: string): Evaluate;
}

export function unsupported(node: Node): never {
  throw new TemplateError(`${node.type} is not supported in templates`);
}
