import { type GroundName, grounds, type ToneName, tones } from './palette';
import { type WeaveName, weaves } from './weaves';

/** What a garment is to be drawn in. Scenes are always the same. */
export interface Wishes {
  weave?: WeaveName;
  tone?: ToneName;
  ground?: GroundName;
}

export interface Picture {
  width: number;
  height: number;
  draw: (wishes: Wishes) => string;
  /** The part that stays when the picture is cut to another shape; the middle when absent. */
  keep?: 'top' | 'bottom';
}

const oneOf = <Name extends string>(table: Record<Name, unknown>, name: string | null): Name | undefined =>
  name !== null && Object.hasOwn(table, name) ? (name as Name) : undefined;

/** Takes only names that are in the tables, so nothing of a request's own text gets into a drawing. */
export function readWishes(query: URLSearchParams): Wishes {
  const wishes = {
    weave: oneOf(weaves, query.get('weave')),
    tone: oneOf(tones, query.get('tone')),
    ground: oneOf(grounds, query.get('ground')),
  };
  return Object.fromEntries(Object.entries(wishes).filter(([, wish]) => wish));
}
