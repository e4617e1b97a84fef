/*
 * Turns a destructuring assignment into a const declaration of new names, followed by plain
 * assignments that are gathered while the pattern is walked.
 */
import type { Place, SourceNode, Writer } from './writer';

/** Takes a value apart into new names first, and then sets variables and properties one by one. */
export function assignParts(target: SourceNode, value: string, place: Place, writer: Writer): string {
  const settings: string[] = [];

  function rename(node: SourceNode): string {
    switch (node.type) {
      case 'ObjectPattern':
        return `{ ${node.properties.map(rename).join(', ')} }`;
      case 'ArrayPattern':
        return `[${node.elements.map((element) => (element ? rename(element) : '')).join(', ')}]`;
      case 'Property': {
        const key = writer.write(node.key, place);
        return `${node.computed ? `[${key}]` : key}: ${rename(node.value)}`;
      }
      case 'RestElement':
        return `...${rename(node.argument)}`;
      case 'AssignmentPattern':
        return `${rename(node.left)} = ${writer.write(node.right, place)}`;
      default: {
        const part = writer.newName();
        // The target may be a property such as list[0], which a declaration can't hold.
        settings.push(`${writer.write(node, place)} = ${part}`);
        return part;
      }
    }
  }

  const isWhole = !/^(?:Object|Array)Pattern$/.test(target.type);
  if (isWhole) return `${writer.write(target, place)} = ${value}`;
  const names = rename(target);
  // With _1 and _2 as new names, [a, b] = v becomes const [_1, _2] = v; a = _1; b = _2.
  return [`const ${names} = ${value}`, ...settings].join('; ');
}
