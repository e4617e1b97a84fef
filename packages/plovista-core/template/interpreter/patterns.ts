/*
 * Turns a pattern node into a closure that stores one value in the running scope. Where a name
 * lives is settled while compiling: a declared one becomes a depth and a place, any other goes to
 * the run's data. Nested patterns go back through `compiler.pattern`, which hands `declares` down
 * unchanged, so that one flag tells a declaration from a plain assignment at every level.
 */
import type { Pattern } from 'acorn';
import { allowedName, changeable, failMissing, getProperty, isMissing, TemplateError } from './access';
import { type Compiler, unsupported } from './compiler';
import { compileKey, compilePropertyKey } from './expressions';
import { type Assign, type Block, type Scope, writeVariable } from './scope';

function compileVariable(name: string, block: Block, declares: boolean): Assign {
  const variable = block.find(name);
  if (variable) {
    if (!variable.isConstant || declares) return writeVariable(variable.depth, variable.place);
    // Thrown when the assignment runs, not while compiling, so `if (false) a = 2` for a constant
    // `a` does no harm. The declaration itself passes `declares` and may write.
    return () => {
      throw new TemplateError(`"${name}" is a constant`);
    };
  }
  // A name of the data, or one that is declared nowhere: the template goes on with its own copy of the names.
  allowedName(name);
  // The new `names` object has no `extended`, so names gathered from the old data are dropped with
  // it.
  return ({ run }, value) => {
    run.names = { data: { ...run.names.data, [name]: value } };
  };
}

type RecordPart = (scope: Scope, record: object) => void;

export function compilePattern(node: Pattern, block: Block, declares: boolean, compiler: Compiler): Assign {
  switch (node.type) {
    case 'Identifier':
      return compileVariable(node.name, block, declares);

    case 'MemberExpression': {
      if (node.object.type === 'Super') return unsupported(node);
      const readObject = compiler.expression(node.object, block);
      const readKey = compileKey(node, block, compiler);
      return (scope, value) => {
        const key = readKey(scope);
        changeable(readObject(scope), key)[key] = value;
      };
    }

    case 'AssignmentPattern': {
      const assign = compiler.pattern(node.left, block, declares);
      const fallback = compiler.expression(node.right, block);
      // Only undefined brings in the fallback, which is not evaluated otherwise; null, 0 and ''
      // are kept.
      return (scope, value) => assign(scope, value === undefined ? fallback(scope) : value);
    }

    case 'ArrayPattern': {
      const parts = node.elements.map((element, i): Assign => {
        // A hole still takes up its index: in `[, b]`, `b` reads item 1.
        if (!element) return () => {};
        const isRest = element.type === 'RestElement';
        const assign = compiler.pattern(isRest ? element.argument : element, block, declares);
        return (scope, items) =>
          assign(scope, isRest ? (items as unknown[]).slice(i) : (items as unknown[])[i]);
      });
      return (scope, value) => {
        const items = [...(value as Iterable<unknown>)];
        for (const assign of parts) assign(scope, items);
      };
    }

    case 'ObjectPattern': {
      // Filled in source order while the parts are compiled. A rest element stands last, so it
      // leaves out each key named before it.
      const taken: ((scope: Scope) => string | number)[] = [];
      const parts = node.properties.map((property): RecordPart => {
        if (property.type === 'RestElement') {
          const assign = compiler.pattern(property.argument, block, declares);
          return (scope, record) => {
            // `Object.entries` gives text keys, so a key 1 has to become '1' to be found.
            const keys = taken.map((key) => String(key(scope)));
            assign(scope, Object.fromEntries(Object.entries(record).filter(([key]) => !keys.includes(key))));
          };
        }
        const key = compilePropertyKey(property, block, compiler);
        const assign = compiler.pattern(property.value, block, declares);
        taken.push(key);
        return (scope, record) => assign(scope, getProperty(record, key(scope)));
      });
      return (scope, value) => {
        // Checked ahead of the parts, so even the empty pattern `{}` fails on a missing value.
        if (isMissing(value)) failMissing('a property');
        for (const take of parts) take(scope, value as object);
      };
    }

    default:
      return unsupported(node);
  }
}
