import type { Function as FunctionNode, Pattern } from 'acorn';
import { type Compiler, Returned, unsupported } from './compiler';
import { Block, countStep, type Evaluate, type Scope } from './scope';

/** Every name that a pattern declares. */
export function patternNames(node: Pattern | null): string[] {
  switch (node?.type) {
    case 'Identifier':
      return [node.name];
    case 'ObjectPattern':
      return node.properties.flatMap((property) =>
        patternNames(property.type === 'RestElement' ? property : property.value),
      );
    case 'ArrayPattern':
      return node.elements.flatMap(patternNames);
    case 'RestElement':
      return patternNames(node.argument);
    case 'AssignmentPattern':
      return patternNames(node.left);
    default:
      return [];
  }
}

const isNode = (value: unknown): value is { type: string } =>
  typeof value === 'object' && value !== null && 'type' in value;

/** The names declared with `var` belong to the whole function, however deep they stand in it. */
export function varNames(code: unknown): string[] {
  if (Array.isArray(code)) return code.flatMap(varNames);
  if (!isNode(code) || code.type.includes('Function')) return [];
  const declared = code.type === 'VariableDeclaration' && 'kind' in code && code.kind === 'var';
  const own = declared
    ? (code as unknown as { declarations: { id: Pattern }[] }).declarations.flatMap(({ id }) =>
        patternNames(id),
      )
    : [];
  return [...own, ...Object.values(code).flatMap(varNames)];
}

/** Functions that are only handed to a call, as nearly all are. */
const handedOver = new WeakSet<object>();

export const noteHandedOver = (nodes: object[]): void => nodes.forEach((node) => void handedOver.add(node));

/**
 * No function of a template outlives it: as a part of its value, a view would call it with what it knows. Those that
 * stand in the value are taken out, and one that got away by other means does nothing.
 */
export function endFunctions(evaluate: Evaluate): Evaluate {
  return (scope) => {
    const { run } = scope;
    run.isOver = false;
    try {
      const value = evaluate(scope);
      return run.functions ? withoutFunctions(value, run.functions) : value;
    } finally {
      run.isOver = true;
    }
  };
}

function withoutFunctions(value: unknown, made: Set<unknown>, seen = new Set<unknown>()): unknown {
  if (made.has(value)) return undefined;
  if (typeof value !== 'object' || value === null || seen.has(value)) return value;
  seen.add(value);
  for (const [key, entry] of Object.entries(value)) {
    if (made.has(entry)) Reflect.deleteProperty(value, key);
    else withoutFunctions(entry, made, seen);
  }
  return value;
}

export function compileFunction(
  node: FunctionNode & { type: string },
  outer: Block,
  compiler: Compiler,
): Evaluate {
  if (node.async || node.generator) return unsupported(node);
  compiler.makesFunctions = true;
  const isArrow = node.type === 'ArrowFunctionExpression';
  const block = new Block(outer);
  // An arrow function has the `this` and the `arguments` of the code around it.
  if (!isArrow) for (const name of ['this', 'arguments']) block.declare(name);
  for (const name of [...node.params.flatMap(patternNames), ...varNames(node.body)]) block.declare(name);

  const parameters = node.params.map((parameter) =>
    parameter.type === 'RestElement'
      ? { assign: compiler.pattern(parameter.argument, block, true), isRest: true }
      : { assign: compiler.pattern(parameter, block, true), isRest: false },
  );
  const { body } = node;
  const run = body.type === 'BlockStatement' ? compiler.statements(body.body, block) : undefined;
  const value = body.type === 'BlockStatement' ? undefined : compiler.expression(body, block);

  const call = (outerScope: Scope, values: unknown[], given: unknown[]): unknown => {
    if (outerScope.run.isOver) return undefined;
    countStep(outerScope.run);
    const scope: Scope = { run: outerScope.run, values, outer: outerScope };
    for (let i = 0; i < parameters.length; i += 1) {
      const parameter = parameters[i];
      parameter?.assign(scope, parameter.isRest ? given.slice(i) : given[i]);
    }
    if (value) return value(scope);
    const completion = run?.(scope);
    return completion instanceof Returned ? completion.value : undefined;
  };

  const create = (scope: Scope) =>
    isArrow
      ? (...given: unknown[]) => call(scope, [], given)
      : function (this: unknown, ...given: unknown[]) {
          // A function called without an object would otherwise see the global one.
          const self = this === globalThis ? undefined : this;
          return call(scope, [self, given], given);
        };
  if (handedOver.has(node)) return create;
  return (scope) => {
    const made = create(scope);
    scope.run.functions ??= new Set();
    scope.run.functions.add(made);
    return made;
  };
}
