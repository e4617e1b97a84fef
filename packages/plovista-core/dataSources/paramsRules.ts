import type { ParamsRules } from '../types';
import { isEmpty } from './values';

/** The parameters don't fit the data source's rules, so there is nothing to ask. */
export class ParamsError extends Error {}

/** Checks a method's parameters. The first kind of rule that is given decides. */
export function checkParams(rules: ParamsRules | undefined, params: unknown): void {
  if (!rules) return;
  const { fn, zodSchema, required, type } = rules;
  if (fn) {
    if (!fn(params)) throw new ParamsError();
    return;
  }
  if (zodSchema) {
    if (!zodSchema.safeParse(params).success) throw new ParamsError();
    return;
  }
  if (required === true && isEmpty(params)) throw new ParamsError('Required params is missing');
  if (type && typeof params !== type) {
    throw new ParamsError(`Params type is not valid got ${typeof params} expected ${type}`);
  }
}
