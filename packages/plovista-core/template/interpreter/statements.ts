/*
 * Compiles statement nodes to closures that run against a scope and report how they ended.
 * Undefined means go on with the next statement; `broken`, `continued` or a `Returned` travels
 * outwards until a loop, a `switch` or the function call takes it. Blocks exist while compiling
 * and scopes while running, and the two must nest alike, because variables are found by counting
 * levels. Code that adds a block therefore has to add a scope at the same point, and loop turns
 * are counted against the run's limit.
 */
import type {
  Expression,
  ForInStatement,
  ForOfStatement,
  Pattern,
  Statement,
  VariableDeclaration,
} from 'acorn';
import {
  broken,
  type Compiler,
  type Completion,
  continued,
  type Execute,
  Returned,
  unsupported,
} from './compiler';
import { compileFunction, patternNames } from './functions';
import { type Assign, Block, countStep, type Evaluate, exhausted, type Scope } from './scope';

type StatementTable = {
  [T in Statement['type']]?: (
    node: Extract<Statement, { type: T }>,
    block: Block,
    compiler: Compiler,
  ) => Execute;
};

/**
 * Accepts null, as the start of `for (;;)` is.
 */
const isLexical = (node: unknown): node is VariableDeclaration => {
  const { type, kind } = (node ?? {}) as Partial<VariableDeclaration>;
  return type === 'VariableDeclaration' && kind !== 'var';
};

/** A block for the names that the nodes declare with `let`, `const` or as functions; without any, the outer one. */
function blockOf(nodes: unknown[], outer: Block): Block {
  const block = new Block(outer);
  for (const node of nodes as Statement[]) {
    if (isLexical(node)) {
      for (const name of node.declarations.flatMap(({ id }) => patternNames(id)))
        block.declare(name, node.kind === 'const');
    } else if (node?.type === 'FunctionDeclaration') block.declare(node.id.name);
  }
  // Giving back `outer` itself is a signal: callers compare the two and make a scope only if they
  // differ. A scope without its block, or the reverse, would shift every depth by one and read the
  // wrong variable.
  return block.isEmpty ? outer : block;
}

/**
 * Shares the run, so steps and output go on counting across scopes; the values start empty and
 * fill by place.
 */
const scopeOf = (outer: Scope): Scope => ({ run: outer.run, values: [], outer });

/** Functions can be called before the place where they stand. */
const functionsFirst = (a: Statement, b: Statement) =>
  Number(b.type === 'FunctionDeclaration') - Number(a.type === 'FunctionDeclaration');

export function compileStatements(nodes: Statement[], outer: Block, compiler: Compiler): Execute {
  const block = blockOf(nodes, outer);
  // The copy keeps the syntax tree in order, and the sort is stable: `a(); function f() {} b();`
  // runs as f, a, b.
  const steps = [...nodes].sort(functionsFirst).map((node) => compiler.statement(node, block));
  const run: Execute = (scope) => {
    for (const step of steps) {
      const completion = step(scope);
      if (completion) return completion;
    }
    return undefined;
  };
  return block === outer ? run : (scope) => run(scopeOf(scope));
}

function compileDeclaration(
  { declarations, kind }: VariableDeclaration,
  block: Block,
  compiler: Compiler,
): Execute {
  const parts = declarations.map(({ id, init }) => ({
    assign: compiler.pattern(id, block, true),
    value: init ? compiler.expression(init, block) : undefined,
  }));
  return (scope) => {
    for (const { assign, value } of parts) {
      // `let x;` stores undefined, but `var x;` stores nothing, so in a loop it keeps what the
      // previous turn left in `x`.
      if (value || kind !== 'var') assign(scope, value?.(scope));
    }
    return undefined;
  };
}

/** Runs a loop's body once. Anything but undefined ends the loop. */
function turn(body: Execute, scope: Scope): Completion {
  // Counted before the body, so a loop with an empty body reaches the limit too.
  countStep(scope.run);
  const completion = body(scope);
  return completion === continued ? undefined : completion;
}

/** What a loop or a `switch` that was ended from inside tells the code around it. */
const afterLoop = (end: Completion): Completion => (end === broken ? undefined : end);

/**
 * The items are compiled in `outer`, so they can't see the loop's own variable, while target and
 * body use `block`. With `let` or `const`, each item gets a new scope, and a function made in one
 * turn keeps that turn's item. With `var` or a plain target, all turns write to the same variable.
 */
function compileEach(
  { left, right, body }: ForOfStatement | ForInStatement,
  outer: Block,
  compiler: Compiler,
  itemsOf: (value: unknown) => Iterable<unknown>,
): Execute {
  const block = blockOf([left], outer);
  const target = left.type === 'VariableDeclaration' ? left.declarations[0]?.id : (left as Pattern);
  if (!target) return unsupported(left);
  const assign: Assign = compiler.pattern(target, block, left.type === 'VariableDeclaration');
  const items = compiler.expression(right, outer);
  const run = compiler.statement(body, block);
  return (scope) => {
    for (const item of itemsOf(items(scope))) {
      const own = block === outer ? scope : scopeOf(scope);
      assign(own, item);
      const end = turn(run, own);
      if (end) return afterLoop(end);
    }
    return undefined;
  };
}

function compileLoop(
  test: Expression,
  body: Statement,
  block: Block,
  compiler: Compiler,
  runsFirst: boolean,
): Execute {
  const holds = compiler.expression(test, block);
  const run = compiler.statement(body, block);
  return (scope) => {
    // `runsFirst` skips only the first test: `do { … } while (false)` takes one turn, `while
    // (false) { … }` none. A `continue` still leads to the test, since `turn` has made it
    // undefined.
    for (let isDue = runsFirst || holds(scope); isDue; isDue = holds(scope)) {
      const end = turn(run, scope);
      if (end) return afterLoop(end);
    }
    return undefined;
  };
}

export const statements: StatementTable = {
  ExpressionStatement({ expression }, block, compiler) {
    const value = compiler.expression(expression, block);
    return (scope) => {
      value(scope);
      return undefined;
    };
  },

  EmptyStatement: () => () => undefined,
  BlockStatement: ({ body }, block, compiler) => compiler.statements(body, block),
  VariableDeclaration: compileDeclaration,

  FunctionDeclaration(node, block, compiler) {
    const value = compileFunction(node, block, compiler);
    const assign = compiler.pattern(node.id, block, true);
    return (scope) => {
      // The name was declared when the enclosing block was set up, so the function can find itself
      // for recursion. Each entry into the block makes a new function bound to that scope.
      assign(scope, value(scope));
      return undefined;
    };
  },

  IfStatement({ test, consequent, alternate }, block, compiler) {
    const holds = compiler.expression(test, block);
    const yes = compiler.statement(consequent, block);
    const no = alternate ? compiler.statement(alternate, block) : undefined;
    return (scope) => (holds(scope) ? yes(scope) : no?.(scope));
  },

  ForStatement({ init, test, update, body }, outer, compiler) {
    const block = blockOf([init], outer);
    const start =
      init?.type === 'VariableDeclaration'
        ? compileDeclaration(init, block, compiler)
        : init && compiler.expression(init, block);
    const holds: Evaluate = test ? compiler.expression(test, block) : () => true;
    const advance = update ? compiler.expression(update, block) : undefined;
    const run = compiler.statement(body, block);
    return (scope) => {
      let own = block === outer ? scope : scopeOf(scope);
      // The copy at the end of a turn comes before `advance`, so the update changes the new scope
      // only. In `for (let i = 0; i < 2; i += 1)`, a function made in the first turn goes on
      // reading 0 while the copy moves to 1. After a `continue`, both the copy and the update
      // still happen.
      for (start?.(own); holds(own); advance?.(own)) {
        const end = turn(run, own);
        if (end) return afterLoop(end);
        // Functions made in one turn keep the variables of that turn.
        if (block !== outer) own = { ...own, values: [...own.values] };
      }
      return undefined;
    };
  },

  ForOfStatement(node, block, compiler) {
    if (node.await) return unsupported(node);
    return compileEach(node, block, compiler, (value) => value as Iterable<unknown>);
  },

  // Visits an object's own enumerable keys, not inherited ones, as they stand when the loop
  // starts; null and undefined give no turns.
  ForInStatement: (node, block, compiler) =>
    compileEach(node, block, compiler, (value) => Object.keys(value ?? {})),

  WhileStatement: ({ test, body }, block, compiler) => compileLoop(test, body, block, compiler, false),
  DoWhileStatement: ({ test, body }, block, compiler) => compileLoop(test, body, block, compiler, true),

  // A label would need a completion that names its target, and these markers carry none.
  BreakStatement: (node) => (node.label ? unsupported(node) : () => broken),
  ContinueStatement: (node) => (node.label ? unsupported(node) : () => continued),

  ReturnStatement({ argument }, block, compiler) {
    const value: Evaluate = argument ? compiler.expression(argument, block) : () => undefined;
    // The wrapper makes even `return;` a completion that counts as true, so the loops and
    // statement lists around it stop.
    return (scope) => new Returned(value(scope));
  },

  // Cases are tested in order with strict equality, and the bodies from the chosen one onwards run
  // until something ends them. Take `case 'a'`, `default`, `case 'b'`: 'b' matches at 2 and runs
  // the last body alone; 'x' matches nothing, starts at the default's index 1 and runs on into the
  // body of 'b'. A `continue` passes through `afterLoop` to the loop outside, while a `break` ends
  // here.
  SwitchStatement({ discriminant, cases }, outer, compiler) {
    const block = blockOf(
      cases.flatMap(({ consequent }) => consequent),
      outer,
    );
    const subject = compiler.expression(discriminant, outer);
    const tests = cases.map(({ test }) => test && compiler.expression(test, block));
    const bodies = cases.map(({ consequent }) => consequent.map((node) => compiler.statement(node, block)));
    const fallback = cases.findIndex(({ test }) => !test);
    return (scope) => {
      const own = block === outer ? scope : scopeOf(scope);
      const value = subject(scope);
      const match = tests.findIndex((test) => test && test(own) === value);
      const first = match >= 0 ? match : fallback;
      if (first < 0) return undefined;
      for (const step of bodies.slice(first).flat()) {
        const completion = step(own);
        if (completion) return afterLoop(completion);
      }
      return undefined;
    };
  },

  ThrowStatement({ argument }, block, compiler) {
    const value = compiler.expression(argument, block);
    return (scope) => {
      throw value(scope);
    };
  },

  TryStatement({ block: body, handler, finalizer }, outer, compiler) {
    const run = compiler.statements(body.body, outer);
    const last = finalizer ? compiler.statements(finalizer.body, outer) : undefined;
    const rescue = handler ? compileCatch(handler, outer, compiler) : undefined;

    const attempt: Execute = (scope) => {
      if (!rescue) return run(scope);
      // Counts only a `try` that has a `catch`, and goes down again before the handler runs, so an
      // error thrown in the handler isn't taken as guarded by it.
      scope.run.guards += 1;
      try {
        return run(scope);
      } finally {
        scope.run.guards -= 1;
      }
    };
    const guarded: Execute = (scope) => {
      try {
        return attempt(scope);
      } catch (error) {
        // Compared by identity: the one shared error for too many steps must get past the
        // template's handlers, or a loop with a `catch` inside could carry on.
        if (!rescue || error === exhausted) throw error;
        return rescue(scope, error);
      }
    };
    if (!last) return guarded;
    return (scope) => {
      let completion: Completion;
      try {
        completion = guarded(scope);
      } catch (error) {
        // A `finally` that itself ends with a completion, such as a `return`, replaces the pending
        // error.
        const replaced = last(scope);
        if (replaced) return replaced;
        throw error;
      }
      // Stands outside the `try` above, so a finalizer that throws isn't run twice. Its own
      // completion wins: `try { return 1; } finally { return 2; }` gives 2.
      return last(scope) ?? completion;
    };
  },
};

function compileCatch(
  { param, body }: { param?: Pattern | null; body: { body: Statement[] } },
  outer: Block,
  compiler: Compiler,
): (scope: Scope, error: unknown) => Completion {
  // Unlike `blockOf`, this keeps the block even when no name is declared, so the handler must make
  // a scope on every run, also for a `catch` without a parameter.
  const block = new Block(outer);
  for (const name of patternNames(param ?? null)) block.declare(name);
  const assign = param ? compiler.pattern(param, block, true) : undefined;
  const run = compiler.statements(body.body, block);
  return (scope, error) => {
    const own = scopeOf(scope);
    assign?.(own, error);
    return run(own);
  };
}
