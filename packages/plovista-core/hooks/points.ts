/**
 * The joints between packages. Each package names its own here, beside the code that asks for a filter, emits an event
 * or handles an action:
 *
 *   declare module '@plovista/core/hooks/points' {
 *     interface Filters {
 *       'cart-shipping-fee-config': (fee: ShippingFee) => ShippingFee;
 *     }
 *   }
 */

/** What a callback gets (the value, then what tells more about it) and what it gives back. */
export interface Filters {
  /** The result of a data source, for the transform that it names. */
  [transform: `response-tranform-${string}`]: (result: unknown) => unknown;
}

/** A filter whose callbacks may take their time: each gets what the one before it gave, which may still be pending. */
export type AsyncFilter<Value, About extends unknown[] = []> = (
  value: Value | Promise<Value>,
  ...about: About
) => Value | Promise<Value>;

/** What listeners hear. */
export interface Events {
  appOpen: () => void;
}

/** What an action takes besides its name. It holds both sides: who dispatches it, and the handler of that name. */
export interface Actions {
  NO_ACTION: object;
}

/** What an action answers, for those of which somebody reads it. */
export interface ActionResults {
  NO_ACTION: undefined;
}

export type FilterName = keyof Filters & string;
export type EventName = keyof Events & string;
export type ActionName = keyof Actions & string;

/** The same function as in `Filters`: told in two parts, because TypeScript gives up on comparing all of them whole. */
export type FilterCallback<Name extends FilterName> = (
  ...given: Parameters<Filters[Name]>
) => ReturnType<Filters[Name]>;

export type Listener<Name extends EventName> = (...args: Parameters<Events[Name]>) => unknown;
