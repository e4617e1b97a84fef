import { withoutHoles } from '@plovista/core/dataSources/values';
import { readOnce } from '@plovista/core/services/sharedReads';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { serviceUrl } from '@plovista/platform/endpoints';
import { http } from '@plovista/platform/http';
import { isRecord } from '@plovista/platform/isRecord';
import isNil from 'lodash/isNil';
import mapValues from 'lodash/mapValues';
import omitBy from 'lodash/omitBy';
import { settingsBoostCommerce } from './settings';

/** What is absent is not sent. */
export type Parameters = Record<string, string | number | boolean | null | undefined>;

const toQuery = (parameters: Parameters): string =>
  new URLSearchParams(mapValues(omitBy(parameters, isNil), String)).toString();

async function get<Answer>(url: string): Promise<Answer> {
  const { data } = await http.get<Answer>(url);
  // An empty list would tell the shopper that there is nothing.
  if (!isRecord(data)) throw new Error('The filter service gave no answer');
  return withoutHoles(data);
}

const urlOf = (path: string, query: string) => `${serviceUrl('filters')}${path}?${query}`;

export const boostGet = <Answer>(path: string, parameters: Parameters): Promise<Answer> =>
  get(urlOf(path, toQuery({ ...parameters, shop: settingsBoostCommerce.settings?.shop })));

/** The same in the shopper's language, with what he has chosen. */
export function boostGetWithFilters<Answer>(path: string, parameters: Parameters, pairs: string[]) {
  const { shop } = settingsBoostCommerce.settings ?? {};
  const { language } = appStorageApi().getState();
  const query = toQuery({ ...parameters, shop, locale: language || undefined });
  const key = urlOf(path, [...pairs, query].join('&'));
  // With the time, no cache on the way has an answer.
  return readOnce({ key, read: () => get<Answer>(`${key}&t=${Date.now()}`) });
}

export const isFilled = (value: unknown): value is string => typeof value === 'string' && value !== '';
