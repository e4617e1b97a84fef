import { applyFilters } from '@plovista/core/hooks/bus';
import type { StorefrontResponse } from '../client/response';

type Answer<Data> = StorefrontResponse<Data> | null;

/** Lets plug-ins answer in the shop's place, as search services do; nothing when none of them does. */
export const askPlugins = async <Data>(hook: string, ...request: unknown[]): Promise<Answer<Data>> =>
  applyFilters<Answer<Data> | Promise<Answer<Data>>>(hook, null, ...request);
