import { withoutHoles } from '@plovista/core/dataSources/values';
import { readOnce } from '@plovista/core/services/sharedReads';
import { configuredUrl } from '@plovista/platform/endpoints';
import { http } from '@plovista/platform/http';
import pick from 'lodash/pick';
import range from 'lodash/range';
import type { FoundProduct } from './convertProducts';
import { requestFields, settingsSearchTap } from './settings';

/** How often each value of a facet occurs in what was found. */
export type TextFacets = Record<string, { label: string; value: number }[]>;

interface SearchAnswer {
  results?: FoundProduct[];
  totalHits?: number;
  textFacets?: TextFacets;
}

interface Search {
  search?: string;
  /** From 1. */
  page?: number;
  sort?: string[];
  /** The chosen values of each facet. */
  filterParams?: Record<string, string[]>;
}

const pageSize = 15;

/** Milliseconds. The shop's own search answers in the place of this one, so nobody waits long for it. */
const timeout = 10_000;

const numericFacets = {
  discount: range(10, 100, 10).map((from) => `[${from},100]`),
  discounted_price: [
    '[0,1000]',
    ...range(1000, 10_000, 1000).map((below) => `[${below + 1},${below + 1000}]`),
    '[10001,9999999]',
  ],
};

/** The setting names the whole address. A backend of the build's own takes the place of its host. */
function searchUrl(url = ''): string {
  const [, host, path = ''] = /^(https?:\/\/[^/]+)(.*)$/.exec(url) ?? [];
  if (!host) throw new Error('The search service has no address');
  return configuredUrl('search', host) + path;
}

/** Sends a search to the service. The products and what they can be narrowed by come with the same answer. */
export async function getProducts({ search = '', page = 1, sort = [], filterParams = {} }: Search) {
  const { url, auth_token, collection, filter_param, sort_param, text_facets, post_data } =
    settingsSearchTap.settings ?? {};
  const request = {
    fields: ['*'],
    textFacets: (text_facets ?? []).flatMap(({ key }) => key || []),
    highlightFields: [],
    searchFields: ['*'],
    filter: filter_param ?? '',
    collection,
    facetCount: 100,
    groupCount: -1,
    typoTolerance: 1,
    numericFacets,
    textFacetQuery: null,
    geo: {},
    ...pick(post_data, requestFields),
    query: search,
    sort: [...sort, ...(sort_param ?? post_data?.sort ?? [])],
    skip: pageSize * (page - 1),
    count: pageSize,
    textFacetFilters: filterParams,
    numericFacetFilters: {},
  };
  const headers = { authorization: `Bearer ${auth_token}` };
  const address = searchUrl(url);
  return readOnce({
    key: address + JSON.stringify(request),
    read: async () => withoutHoles(await http.post<SearchAnswer>(address, request, { headers, timeout })),
    isGood: ({ data }) => Boolean(data.results),
  });
}
