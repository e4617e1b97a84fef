import type { UnknownRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';
import type { FilterSelection } from '../fields/filters';
import type { StorefrontResponse } from './response';
import type { StorefrontClient } from './StorefrontClient';
import type { ShopifyConfig } from './storefrontAccess';

/** What a method learns of its call besides its parameters. Pages and blocks add values of their own. */
export interface MethodContext extends UnknownRecord {
  /** The page of a list, from 1. */
  page?: number;
  /** The raw answer of the page before. */
  prevRawResponse?: StorefrontResponse;
  filterParams?: {
    filter?: FilterSelection | null;
    sort?: unknown;
    searchQuery?: string;
    [key: string]: unknown;
  };
}

/** A function that sends its requests with the client it is given, and takes the call's (params, context). */
export type Method = (client: StorefrontClient, ...args: never[]) => unknown;

type Bound<Methods> = {
  [Name in keyof Methods]: Methods[Name] extends (
    client: StorefrontClient,
    ...args: infer Args
  ) => infer Result
    ? (...args: Args) => Result
    : never;
};

/** Older pages hand a part of the context in among the parameters. */
function contextOf(params: unknown, context: unknown): unknown {
  const legacy = isRecord(params) ? params.legacyDependencies : undefined;
  return isRecord(legacy) ? { ...(isRecord(context) ? context : {}), ...legacy } : context;
}

/** A client class that has the given functions as its methods. */
export function defineMethods<Methods extends Record<string, Method>>(
  Client: typeof StorefrontClient,
  methods: Methods,
): new (
  config: ShopifyConfig,
) => StorefrontClient & Bound<Methods> {
  class ClientWithMethods extends Client {}
  for (const [name, method] of Object.entries(methods)) {
    const run = method as (client: StorefrontClient, ...args: unknown[]) => unknown;
    Object.defineProperty(ClientWithMethods.prototype, name, {
      value(this: StorefrontClient, params?: unknown, context?: unknown) {
        return run(this, params, contextOf(params, context));
      },
    });
  }
  return ClientWithMethods as new (
    config: ShopifyConfig,
  ) => StorefrontClient & Bound<Methods>;
}
