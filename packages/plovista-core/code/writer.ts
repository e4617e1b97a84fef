import type { AnyNode } from 'acorn';
import type { Leaving } from './leaving';

export type SourceNode = AnyNode;

/** Where a part of a code text stands. */
export interface Place {
  /** The innermost `try` around it whose `finally` is still to come. */
  leaving?: Leaving;
  /** The name of the loop or `switch` that stands here. */
  label?: string;
  /** What `break` and `continue` are written as: in a named loop the interpreter only takes them with its name. */
  jumps?: { break: string; continue: string };
  isInClass?: boolean;
}

/** Writes a code text anew. */
export interface Writer {
  write(node: SourceNode, place: Place): string;
  /** The node as it stands, with what is in it written anew. */
  copy(node: SourceNode, place: Place): string;
  /** A name that the text does not use. */
  newName(): string;
}

const isNode = (value: unknown): value is SourceNode =>
  typeof value === 'object' && value !== null && 'type' in value && 'start' in value;

/** In the order of the text. Where two start together, as in `{ a = 1 }`, the longer one holds the other. */
export const partsOf = (node: SourceNode): SourceNode[] =>
  Object.values(node)
    .flat()
    .filter(isNode)
    .sort((a, b) => a.start - b.start || b.end - a.end);

const named = (jump: string, { label }: Place) => (label ? `${jump} ${label}` : jump);

/** Within a `switch`, which `break` leaves. */
export function inBlock(place: Place): Place {
  const jumps = { continue: 'continue', ...place.jumps, break: named('break', place) };
  return { ...place, label: undefined, jumps, leaving: place.leaving?.around([jumps.break]) };
}

export function inLoop(place: Place): Place {
  const jumps = { break: named('break', place), continue: named('continue', place) };
  return { ...place, label: undefined, jumps, leaving: place.leaving?.around(Object.values(jumps)) };
}
