import { withoutHoles } from '@plovista/core/dataSources/values';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { serviceUrl } from '@plovista/platform/endpoints';
import { http } from '@plovista/platform/http';
import { isRecord } from '@plovista/platform/isRecord';
import { timeout } from '@plovista/shopify/data/client/store';
import isNil from 'lodash/isNil';
import mapValues from 'lodash/mapValues';
import omitBy from 'lodash/omitBy';
import { settingsBoostCommerce } from './settings';

/** What is absent is not sent. */
export type Parameters = Record<string, string | number | boolean | null | undefined>;

const toQuery = (parameters: Parameters): string =>
  new URLSearchParams(mapValues(omitBy(parameters, isNil), String)).toString();

async function get<Answer>(path: string, query: string): Promise<Answer> {
  const { data } = await http.get<Answer>(`${serviceUrl('filters')}${path}?${query}`, { timeout });
  // An empty list would tell the shopper that there is nothing.
  if (!isRecord(data)) throw new Error('The filter service gave no answer');
  return withoutHoles(data);
}

export const boostGet = <Answer>(path: string, parameters: Parameters): Promise<Answer> =>
  get(path, toQuery({ ...parameters, shop: settingsBoostCommerce.settings?.shop }));

/** The same in the shopper's language, with what he has chosen. */
export function boostGetWithFilters<Answer>(path: string, parameters: Parameters, pairs: string[]) {
  const { shop } = settingsBoostCommerce.settings ?? {};
  const { language } = appStorageApi().getState();
  const query = toQuery({ ...parameters, shop, locale: language || undefined });
  return get<Answer>(path, [...pairs, query].join('&'));
}

export const isFilled = (value: unknown): value is string => typeof value === 'string' && value !== '';
