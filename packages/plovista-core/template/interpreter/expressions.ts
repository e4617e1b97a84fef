/*
 * Turns each kind of expression node into a closure that computes its value from a scope. The
 * table at the end is the entry point: its handlers compile their inner nodes through the compiler
 * once, and the closures they return do only the work that depends on the scope. Reads, writes and
 * calls of properties go through the checks of the access module, for fixed names already while
 * compiling. Optional chains pass a private marker from link to link until the chain ends.
 */
import type { CallExpression, Expression, MemberExpression, Property, SpreadElement, Super } from 'acorn';
import {
  allowedFunction,
  allowedKey,
  allowedName,
  allowedValue,
  changeable,
  failMissing,
  getProperty,
  isBorrowing,
  isMissing,
} from './access';
import { type Compiler, unsupported } from './compiler';
import { compileFunction, noteHandedOver } from './functions';
import { type Block, type Evaluate, readVariable, type Scope } from './scope';

/**
 * Entries are optional: a node type without one is refused by the compiler when it looks up the
 * handler.
 */
type ExpressionTable = {
  [T in Expression['type']]?: (
    node: Extract<Expression, { type: T }>,
    block: Block,
    compiler: Compiler,
  ) => Evaluate;
};

// The operators take whatever the template gives them, as they do in JavaScript.
type Operator = (a: never, b: never) => unknown;

/**
 * Compound assignments use this table too. `&&`, `||` and `??` are absent because their right side
 * may have to stay unevaluated, which a function of two finished values cannot do.
 */
const binaryOperators: Record<string, Operator> = {
  // biome-ignore lint/suspicious/noDoubleEquals: this is the template's own operator
  '==': (a, b) => a == b,
  // biome-ignore lint/suspicious/noDoubleEquals: this is the template's own operator
  '!=': (a, b) => a != b,
  '===': (a, b) => a === b,
  '!==': (a, b) => a !== b,
  '<': (a, b) => a < b,
  '<=': (a, b) => a <= b,
  '>': (a, b) => a > b,
  '>=': (a, b) => a >= b,
  '+': (a: number, b: number) => a + b,
  '-': (a: number, b: number) => a - b,
  '*': (a: number, b: number) => a * b,
  '/': (a: number, b: number) => a / b,
  '%': (a: number, b: number) => a % b,
  '**': (a: number, b: number) => a ** b,
  '|': (a: number, b: number) => a | b,
  '&': (a: number, b: number) => a & b,
  '^': (a: number, b: number) => a ^ b,
  '<<': (a: number, b: number) => a << b,
  '>>': (a: number, b: number) => a >> b,
  '>>>': (a: number, b: number) => a >>> b,
  in: (a: string, b: object) => a in b,
  instanceof: (a: unknown, b: () => void) => a instanceof b,
};

/**
 * `delete` is missing because it needs the place, not the value. `typeof` of a bare name is
 * handled apart as well.
 */
const unaryOperators: Record<string, (value: never) => unknown> = {
  '!': (value) => !value,
  '-': (value: number) => -value,
  '+': (value: number) => +value,
  '~': (value: number) => ~value,
  typeof: (value) => typeof value,
  void: () => undefined,
};

/** What a `?.` chain that met a missing value gives to its own remaining links. */
const skipped = Symbol('skipped');

/** A place that can be read and then set, its object and key evaluated once. */
interface Place {
  get(): unknown;
  set(value: unknown): unknown;
}

/**
 * Compiles the target of an assignment or of `++` and `--`. Anything but a variable or a property,
 * such as a call, is refused while compiling.
 */
function compilePlace(node: Expression, block: Block, compiler: Compiler): (scope: Scope) => Place {
  if (node.type === 'Identifier') {
    const read = compiler.expression(node, block);
    const assign = compiler.pattern(node, block);
    return (scope) => ({
      get: () => read(scope),
      set(value) {
        assign(scope, value);
        return value;
      },
    });
  }
  if (node.type !== 'MemberExpression') return unsupported(node);
  const readObject = expressionOf(node.object, block, compiler);
  const readKey = compileKey(node, block, compiler);
  return (scope) => {
    // Object and key are read here and kept for both directions. With `i` at 0, `list[i++] += 1`
    // reads and writes `list[0]` and leaves `i` at 1; reading them again in `set` would hit
    // `list[1]`.
    const object = readObject(scope);
    const key = readKey(scope);
    return {
      get: () => getProperty(object, key),
      set(value) {
        // Besides functions and frozen helpers this refuses texts and numbers, since primitive
        // values count as frozen.
        changeable(object, key)[key] = value;
        return value;
      },
    };
  };
}

function compileAssignment(operator: string, place: (scope: Scope) => Place, value: Evaluate): Evaluate {
  // Each test tells whether the current value already settles the result, in which case the right
  // side is not evaluated and nothing is set.
  const isDone: Record<string, (current: unknown) => boolean> = {
    '||=': (current) => Boolean(current),
    '&&=': (current) => !current,
    '??=': (current) => !isMissing(current),
  };
  // The place comes before the value, as in JavaScript: with `i` at 0, `list[i] = ++i` puts 1 into
  // `list[0]`.
  if (operator === '=') return (scope) => place(scope).set(value(scope));
  const isSet = isDone[operator];
  if (isSet) {
    return (scope) => {
      const target = place(scope);
      const current = target.get();
      return isSet(current) ? current : target.set(value(scope));
    };
  }
  // Dropping the last character leaves the plain operator, so `>>>=` finds `>>>`.
  const apply = binaryOperators[operator.slice(0, -1)] as Operator;
  return (scope) => {
    const target = place(scope);
    return target.set(apply(target.get() as never, value(scope) as never));
  };
}

function expressionOf(node: Expression | Super, block: Block, compiler: Compiler): Evaluate {
  return node.type === 'Super' ? unsupported(node) : compiler.expression(node, block);
}

export function compileKey(
  node: MemberExpression,
  block: Block,
  compiler: Compiler,
): (scope: Scope) => string | number {
  const { property } = node;
  if (property.type === 'PrivateIdentifier') return unsupported(property);
  if (!node.computed && property.type === 'Identifier') {
    // A fixed name is checked once, while compiling. A computed one can differ at each evaluation,
    // so it is checked each time.
    const name = allowedName(property.name);
    return () => name;
  }
  const read = compiler.expression(property, block);
  return (scope) => allowedKey(read(scope));
}

function compileMember(node: MemberExpression, block: Block, compiler: Compiler): Evaluate {
  const { property, computed, optional } = node;
  const readObject = expressionOf(node.object, block, compiler);
  // `apply`, `bind` and `call` take the slower path below, where `getProperty` refuses them on
  // functions but still reads them from a record that has such a key.
  if (!computed && property.type === 'Identifier' && !isBorrowing(property.name)) {
    const name = allowedName(property.name);
    return (scope) => {
      const object = readObject(scope);
      // In `a?.b.c` with `a` missing, the first link gives the marker and `.c` hands it on.
      // Without the `?.` the missing value fails.
      if (object === null || object === undefined) return optional ? skipped : failMissing(name);
      return object === skipped ? skipped : (object as Record<string, unknown>)[name];
    };
  }
  const readKey = compileKey(node, block, compiler);
  return (scope) => {
    const object = readObject(scope);
    // Leaving before the key is read matters: `a?.[i++]` does not change `i` when `a` is missing.
    if (object === skipped || (optional && isMissing(object))) return skipped;
    return getProperty(object, readKey(scope));
  };
}

function compileList(
  nodes: (Expression | SpreadElement | null)[],
  block: Block,
  compiler: Compiler,
): (scope: Scope) => unknown[] {
  const items = nodes.map((node) => {
    // A gap, as in `[1, , 2]`, becomes an entry holding undefined.
    if (!node) return { read: () => undefined, isSpread: false };
    const isSpread = node.type === 'SpreadElement';
    return { read: compiler.expression(isSpread ? node.argument : node, block), isSpread };
  });
  // Without a spread the length is known beforehand, so a plain loop fills the list.
  if (!items.some(({ isSpread }) => isSpread)) {
    const reads = items.map(({ read }) => read);
    return (scope) => {
      const list = new Array<unknown>(reads.length);
      for (let i = 0; i < reads.length; i += 1) list[i] = (reads[i] as Evaluate)(scope);
      return list;
    };
  }
  // Single values are wrapped because `flatMap` flattens one level: `[...[1, 2], [3]]` gives `[1,
  // 2, [3]]`, with the inner list intact.
  return (scope) =>
    items.flatMap(({ read, isSpread }) =>
      isSpread ? [...(read(scope) as Iterable<unknown>)] : [read(scope)],
    );
}

function compileCall(node: CallExpression, block: Block, compiler: Compiler): Evaluate {
  const { callee, optional } = node;
  noteHandedOver([callee, ...node.arguments]);
  const readArguments = compileList(node.arguments, block, compiler);
  // `target` becomes the `this` of the called function, and `name` serves only the failure
  // message.
  const call = (scope: Scope, target: unknown, value: unknown, name: unknown) => {
    if (value === skipped || (optional && isMissing(value))) return skipped;
    // The function is checked before the arguments are read, so calling something else fails
    // without their side effects. The result is checked as well, since a helper could return a
    // function that makes code.
    return allowedValue(Reflect.apply(allowedFunction(value, name), target, readArguments(scope)));
  };

  if (callee.type !== 'MemberExpression') {
    const readFunction = expressionOf(callee, block, compiler);
    const name = callee.type === 'Identifier' ? callee.name : 'The value';
    return (scope) => call(scope, undefined, readFunction(scope), name);
  }
  const readObject = expressionOf(callee.object, block, compiler);
  const readKey = compileKey(callee, block, compiler);
  return (scope) => {
    const object = readObject(scope);
    // `callee.optional` is the `?.` before the property, as in `a?.b()`. The one before the
    // parentheses, as in `a.b?.()`, is handled in `call`.
    if (object === skipped || (callee.optional && isMissing(object))) return skipped;
    const key = readKey(scope);
    // The object is passed along so that a method keeps its `this`.
    return call(scope, object, getProperty(object, key), key);
  };
}

function compileProperty(
  node: Property | SpreadElement,
  block: Block,
  compiler: Compiler,
): (scope: Scope, record: Record<string, unknown>) => void {
  if (node.type === 'SpreadElement') {
    const read = compiler.expression(node.argument, block);
    // `Object.assign` ignores null and undefined, so spreading a missing value adds nothing.
    return (scope, record) => void Object.assign(record, read(scope));
  }
  // Getters and setters have another kind and are refused.
  if (node.kind !== 'init') return unsupported(node);
  const value = compiler.expression(node.value, block);
  const key = compilePropertyKey(node, block, compiler);
  return (scope, record) => {
    record[key(scope)] = value(scope);
  };
}

/** The key of a property in a record or in a pattern that takes one apart. */
export function compilePropertyKey(
  { key, computed }: { key: Expression; computed: boolean },
  block: Block,
  compiler: Compiler,
): (scope: Scope) => string | number {
  if (computed) {
    const read = compiler.expression(key, block);
    return (scope) => allowedKey(read(scope));
  }
  // Fixed keys become texts while compiling, so `{ 1: 'a' }` has the key `1` as a text.
  const name = allowedName(
    key.type === 'Identifier' ? key.name : String(key.type === 'Literal' && key.value),
  );
  return () => name;
}

export const expressions: ExpressionTable = {
  Literal({ value, regex }) {
    // Each evaluation gets its own, since an expression remembers where it found its last match.
    return regex ? () => new RegExp(regex.pattern, regex.flags) : () => value;
  },

  Identifier({ name }, block, compiler) {
    // Without this line the word would be looked up like any undeclared name.
    if (name === 'undefined') return () => undefined;
    // The search by name happens once, here. The closure only needs the depth and place it found,
    // and undeclared names go to the reader that the caller supplied.
    const variable = block.find(name);
    return variable ? readVariable(variable.depth, variable.place) : compiler.name(name);
  },

  ThisExpression(_, block) {
    const variable = block.find('this');
    // Where no enclosing block declares `this`, it is undefined and never the global object.
    return variable ? readVariable(variable.depth, variable.place) : () => undefined;
  },

  ArrayExpression: ({ elements }, block, compiler) => compileList(elements, block, compiler),

  ObjectExpression({ properties }, block, compiler) {
    const setters = properties.map((property) => compileProperty(property, block, compiler));
    return (scope) => {
      const record: Record<string, unknown> = {};
      // Setters run in source order, so in `{...a, b: 1}` the 1 replaces a `b` that came from `a`.
      for (const set of setters) set(scope, record);
      return record;
    };
  },

  TemplateLiteral({ quasis, expressions }, block, compiler) {
    const texts = quasis.map(({ value }) => value.cooked ?? '');
    const values = expressions.map((node) => compiler.expression(node, block));
    // There is always one text more than there are values. For `a${x}b${y}` with 1 and 2 the texts
    // are `a`, `b` and an empty one, and the result grows from `a` to `a1b` to `a1b2`.
    return (scope) =>
      values.reduce((text, value, i) => `${text}${value(scope)}${texts[i + 1]}`, texts[0] ?? '');
  },

  UnaryExpression({ operator, argument }, block, compiler) {
    if (operator === 'delete') {
      // Only properties can be deleted. Variables are refused, and so is `delete a?.b`, whose
      // argument is a chain node.
      if (argument.type !== 'MemberExpression') return unsupported(argument);
      const readObject = expressionOf(argument.object, block, compiler);
      const readKey = compileKey(argument, block, compiler);
      return (scope) => {
        const key = readKey(scope);
        return Reflect.deleteProperty(changeable(readObject(scope), key), key);
      };
    }
    const value = compiler.expression(argument, block);
    // This covers bare names only: `typeof a.b` still fails when `a` is missing.
    if (operator === 'typeof' && argument.type === 'Identifier') {
      return (scope) => {
        try {
          return typeof value(scope);
        } catch {
          return 'undefined'; // Asking for the type of a name that is not defined is no failure.
        }
      };
    }
    const apply = unaryOperators[operator] ?? unsupported(argument);
    return (scope) => apply(value(scope) as never);
  },

  BinaryExpression({ operator, left, right }, block, compiler) {
    if (left.type === 'PrivateIdentifier') return unsupported(left);
    const apply = binaryOperators[operator] ?? unsupported(left);
    const first = compiler.expression(left, block);
    const second = compiler.expression(right, block);
    return (scope) => apply(first(scope) as never, second(scope) as never);
  },

  LogicalExpression({ operator, left, right }, block, compiler) {
    const first = compiler.expression(left, block);
    const second = compiler.expression(right, block);
    // These give the deciding operand itself, not a boolean: `0 || 5` is 5, while `0 ?? 5` stays
    // 0.
    if (operator === '&&') return (scope) => first(scope) && second(scope);
    if (operator === '||') return (scope) => first(scope) || second(scope);
    return (scope) => first(scope) ?? second(scope);
  },

  ConditionalExpression({ test, consequent, alternate }, block, compiler) {
    const holds = compiler.expression(test, block);
    const yes = compiler.expression(consequent, block);
    const no = compiler.expression(alternate, block);
    return (scope) => (holds(scope) ? yes(scope) : no(scope));
  },

  SequenceExpression({ expressions }, block, compiler) {
    const values = expressions.map((node) => compiler.expression(node, block));
    // Every value is evaluated for its effects, and the last one is the result.
    return (scope) => values.reduce<unknown>((_, value) => value(scope), undefined);
  },

  AssignmentExpression({ operator, left, right }, block, compiler) {
    const value = compiler.expression(right, block);
    if (left.type === 'Identifier' || left.type === 'MemberExpression')
      return compileAssignment(operator, compilePlace(left, block, compiler), value);
    // The operator can be ignored here, since the parser accepts patterns only with a plain `=`.
    const assign = compiler.pattern(left, block);
    return (scope) => {
      const whole = value(scope);
      assign(scope, whole);
      // The result is the whole right side, not the parts taken from it, so `x = [a] = list` gives
      // `x` the list.
      return whole;
    };
  },

  UpdateExpression({ operator, prefix, argument }, block, compiler) {
    const place = compilePlace(argument, block, compiler);
    const change = operator === '++' ? 1 : -1;
    return (scope) => {
      const target = place(scope);
      // Converting first makes a text count as a number: `'5'` with `++` stores 6, not `51`, and
      // the postfix form gives 5.
      const before = Number(target.get());
      target.set(before + change);
      return prefix ? before + change : before;
    };
  },

  MemberExpression: compileMember,
  CallExpression: compileCall,

  ChainExpression({ expression }, block, compiler) {
    const value = compiler.expression(expression, block);
    return (scope) => {
      const result = value(scope);
      // The marker must not leave the chain, or the template would see a symbol. In `(a?.b).c` the
      // chain ends at the parenthesis, so `.c` meets undefined and fails.
      return result === skipped ? undefined : result;
    };
  },

  NewExpression({ callee, arguments: list }, block, compiler) {
    const readConstructor = compiler.expression(callee, block);
    const readArguments = compileList(list, block, compiler);
    // The check refuses constructors that make code, and `Reflect.construct` throws for functions
    // that cannot be constructed, such as arrow functions.
    return (scope) =>
      Reflect.construct(allowedFunction(readConstructor(scope), 'The value'), readArguments(scope));
  },

  ArrowFunctionExpression: compileFunction,
  FunctionExpression: compileFunction,
};
