/*
 * Parses template code with acorn and turns the syntax tree into closures that later run against a
 * scope. The handlers for expressions, statements and patterns all receive one compiler object and
 * call back into it for inner code. Syntax errors and unsupported nodes therefore fail while
 * compiling, before any of the template has run.
 */
import { type Expression, type Options, parse, type Statement } from 'acorn';
import { TemplateError } from './access';
import { type Compiler, unsupported } from './compiler';
import { expressions } from './expressions';
import { endFunctions, varNames } from './functions';
import { compilePattern } from './patterns';
import { Block, type Evaluate, type Scope } from './scope';
import { compileStatements, statements } from './statements';

/** Reads a name that a template did not declare. */
export type NameReader = (name: string) => Evaluate;

const options: Options = { ecmaVersion: 2022, allowReturnOutsideFunction: true };

function createCompiler(readName: NameReader): Compiler {
  const compiler: Compiler = {
    makesFunctions: false,
    expression(node, block) {
      // The table types each handler by its own node type. Looking it up by `node.type` makes the
      // two match, which the type checker cannot follow, hence the cast.
      const compile = expressions[node.type] as
        | ((node: Expression, block: Block, compiler: Compiler) => Evaluate)
        | undefined;
      return compile ? compile(node, block, compiler) : unsupported(node);
    },
    statement(node, block) {
      const compile = statements[node.type] as
        | ((node: Statement, block: Block, compiler: Compiler) => ReturnType<Compiler['statement']>)
        | undefined;
      return compile ? compile(node, block, compiler) : unsupported(node);
    },
    statements: (nodes, block) => compileStatements(nodes, block, compiler),
    pattern: (node, block, declares = false) => compilePattern(node, block, declares, compiler),
    name: readName,
  };
  return compiler;
}

export function compileExpression(code: string, readName: NameReader): Evaluate {
  // The parentheses make `{a: 1}` a record instead of a block, and the line break keeps a trailing
  // `//` comment from swallowing the closing one. Code such as `a); (b` parses as two statements
  // and is refused below.
  const [statement, ...others] = parse(`(${code}\n)`, options).body;
  if (statement?.type !== 'ExpressionStatement' || others.length)
    throw new TemplateError('A template tag holds one expression');
  const compiler = createCompiler(readName);
  const value = compiler.expression(statement.expression, new Block());
  // The flag is set during compiling, so it can only be read after the expression has been
  // compiled.
  return compiler.makesFunctions ? endFunctions(value) : value;
}

/** Compiles statements, which write into the output by what they call. */
export function compileProgram(code: string, readName: NameReader): (scope: Scope) => void {
  const body = parse(code, options).body as Statement[];
  const block = new Block();
  // Names are resolved while compiling, so each `var` must be declared before the first statement
  // that may use it.
  for (const name of varNames(body)) block.declare(name);
  const run = createCompiler(readName).statements(body, block);
  return endFunctions((scope) => void run(scope));
}
