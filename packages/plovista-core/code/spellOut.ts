import { type Options, parse } from 'acorn';
import { patternNames } from '../template/interpreter/functions';
import { assignParts } from './assignParts';
import { Leaving } from './leaving';
import { inBlock, inLoop, type Place, partsOf, type SourceNode, type Writer } from './writer';

type Ways = {
  [T in SourceNode['type']]?: (
    node: Extract<SourceNode, { type: T }>,
    place: Place,
    writer: Writer,
  ) => string;
};

const makesFunctions = (node: SourceNode): boolean =>
  node.type.includes('Function') || partsOf(node).some(makesFunctions);

const copyLoop = (node: SourceNode, place: Place, writer: Writer) => writer.copy(node, inLoop(place));

/** Nothing around a function can be left from within it. */
const copyFunction = (node: SourceNode, { isInClass }: Place, writer: Writer) =>
  writer.copy(node, { isInClass });

/** The interpreter takes what is set at each turn for a new variable. */
function writeEach(
  node: Extract<SourceNode, { type: 'ForOfStatement' | 'ForInStatement' }>,
  place: Place,
  writer: Writer,
): string {
  const { left, right, body } = node;
  if (left.type === 'VariableDeclaration') return copyLoop(node, place, writer);
  const item = writer.newName();
  const start = node.type === 'ForOfStatement' && node.await ? 'for await' : 'for';
  const items = `${node.type === 'ForInStatement' ? 'in' : 'of'} ${writer.write(right, place)}`;
  const turn = writer.write(body, inLoop(place));
  return `${start} (const ${item} ${items}) { ${assignParts(left, item, place, writer)}; ${turn} }`;
}

const ways: Ways = {
  FunctionDeclaration: copyFunction,
  FunctionExpression: copyFunction,
  ArrowFunctionExpression: copyFunction,
  StaticBlock: copyFunction,

  ClassBody: (node, place, writer) => writer.copy(node, { ...place, isInClass: true }),
  Property: (node, place, writer) =>
    writer.copy(node, { ...place, isInClass: place.isInClass && !node.method && node.kind === 'init' }),
  Super(_, { isInClass }) {
    if (!isInClass) throw new SyntaxError('`super` is understood in classes alone');
    return 'super';
  },

  /** The interpreter would declare the names of a record's parts anew, and sets no properties. */
  AssignmentExpression(node, place, writer) {
    if (!/^(?:Object|Array)Pattern$/.test(node.left.type)) return writer.copy(node, place);
    const value = writer.newName();
    const parts = assignParts(node.left, value, place, writer);
    return `((${value}) => { ${parts}; return ${value}; })(${writer.write(node.right, place)})`;
  },

  WhileStatement: copyLoop,
  DoWhileStatement: copyLoop,
  ForInStatement: writeEach,
  ForOfStatement: writeEach,
  SwitchStatement: (node, place, writer) => writer.copy(node, inBlock(place)),
  LabeledStatement({ label: { name }, body }, place, writer) {
    const isLeft = /^(?:Do|For|Switch|While)/.test(body.type);
    const leaving = place.leaving?.around([`break ${name}`, `continue ${name}`]);
    return `${name}: ${writer.write(body, { ...place, leaving, label: isLeft ? name : undefined })}`;
  },

  /** Functions made in one turn would see the variables of the last one, so each turn gets its own. */
  ForStatement(node, place, writer) {
    const { init, test, update, body } = node;
    const isPlain = init?.type !== 'VariableDeclaration' || init.kind !== 'let' || !makesFunctions(node);
    if (isPlain) return copyLoop(node, place, writer);
    const [read, isLater] = [writer.newName(), writer.newName()];
    const names = `[${init.declarations.flatMap(({ id }) => patternNames(id)).join(', ')}]`;
    const start = `${writer.write(init, place)}, ${read} = () => ${names}, ${isLater} = false`;
    const advance = `if (${isLater}) { ${update ? writer.write(update, place) : ''}; } ${isLater} = true;`;
    const turn = inLoop(place);
    const end = test ? `if (!(${writer.write(test, place)})) ${turn.jumps?.break};` : '';
    const run = writer.write(body, turn);
    return `for (${start};;) { let ${names} = ${read}(); ${read} = () => ${names}; ${advance} ${end} ${run} }`;
  },

  /** What is caught would be a variable of the whole function, in the place of another one of that name. */
  CatchClause(node, place, writer) {
    const { param, body } = node;
    if (!param) return writer.copy(node, place);
    const caught = writer.newName();
    return `catch (${caught}) { let ${writer.write(param, place)} = ${caught}; ${writer.write(body, place)} }`;
  },

  /** A `finally` would swallow how its `try` was left, so it leaves in that way once more. */
  TryStatement(node, place, writer) {
    const { block, handler, finalizer } = node;
    if (!finalizer) return writer.copy(node, place);
    const leaving = new Leaving(writer.newName(), writer.newName());
    const guarded = { ...place, leaving };
    const attempt = `try ${writer.write(block, guarded)} ${handler ? writer.write(handler, guarded) : ''}`;
    const last = `finally { ${writer.write(finalizer, place)} ${leaving.again(place.leaving)} }`;
    return `{ ${leaving.declaration} ${attempt} ${last} }`;
  },

  ReturnStatement: ({ argument }, place, writer) =>
    Leaving.byReturn(argument ? writer.write(argument, place) : 'undefined', place.leaving),
  BreakStatement: ({ label }, { jumps, leaving }) =>
    Leaving.byJump(label ? `break ${label.name}` : (jumps?.break ?? 'break'), leaving),
  ContinueStatement: ({ label }, { jumps, leaving }) =>
    Leaving.byJump(label ? `continue ${label.name}` : (jumps?.continue ?? 'continue'), leaving),
};

/**
 * Writes a code text without what the interpreter runs in another way than the language has it. What it does not run at
 * all is refused.
 */
export function spellOut(code: string, options: Options): string {
  let mark = '_';
  while (code.includes(mark)) mark += '_';
  let names = 0;
  const writer: Writer = {
    write(node, place) {
      const way = ways[node.type] as ((...given: [SourceNode, Place, Writer]) => string) | undefined;
      return way ? way(node, place, writer) : writer.copy(node, place);
    },
    copy(node, place) {
      let text = '';
      let at = node.start;
      for (const part of partsOf(node)) {
        if (part.start < at) continue;
        text += code.slice(at, part.start) + writer.write(part, place);
        at = part.end;
      }
      return text + code.slice(at, node.end);
    },
    newName() {
      names += 1;
      return `${mark}${names}`;
    },
  };
  return writer.write(parse(code, options), {});
}
