import {
  type InfiniteData,
  type QueryKey,
  type UseInfiniteQueryOptions,
  type UseMutationOptions,
  type UseQueryOptions,
  useInfiniteQuery,
  useMutation,
  useQuery,
} from '@tanstack/react-query';
import { shopifyGqlRequestFetcher } from '../requests';

/** Makes the hooks that run the fixed documents through the query cache, each under the name of its operation. */

const nameOf = (document: string): string => /^(?:query|mutation) (\w+)/.exec(document)?.[1] ?? '';

const keyOf = (name: string, variables?: object): QueryKey => (variables ? [name, variables] : [name]);

/** A store that is not configured is the request's failure, not the screen's. */
function fetcher<Data>(document: string, variables?: object): () => Promise<Data | null> {
  try {
    return shopifyGqlRequestFetcher<Data>(document, variables);
  } catch (error) {
    return () => Promise.reject(error);
  }
}

type QueryOptions<Data> = Omit<UseQueryOptions<Data | null>, 'queryKey' | 'queryFn'>;

export function createQueryAccessor<Data, Variables extends object>(document: string) {
  const getKey = (variables?: Variables) => keyOf(nameOf(document), variables);

  function useStorefrontQuery(variables?: Variables, options?: QueryOptions<Data>) {
    // The request carries the store and the language of this draw, which nothing here subscribes to.
    'use no memo';
    return useQuery({ ...options, queryKey: getKey(variables), queryFn: fetcher<Data>(document, variables) });
  }
  return Object.assign(useStorefrontQuery, { document, getKey });
}

type PagedOptions<Data> = Omit<
  UseInfiniteQueryOptions<Data | null, Error, InfiniteData<Data | null>, QueryKey, object | undefined>,
  'queryKey' | 'queryFn' | 'initialPageParam'
>;

/** Reads a query page by page. A page's parameter is a record of variables, laid over the others. */
export function createPagedAccessor<Data, Variables extends object>(document: string) {
  const getKey = (variables?: Variables) => keyOf(`${nameOf(document)}.infinite`, variables);

  function useStorefrontPages(variables: Variables | undefined, options: PagedOptions<Data>) {
    return useInfiniteQuery({
      ...options,
      queryKey: getKey(variables),
      queryFn: ({ pageParam }) => fetcher<Data>(document, { ...variables, ...pageParam })(),
      initialPageParam: undefined,
    });
  }
  return Object.assign(useStorefrontPages, { getKey });
}

type MutationOptions<Data, Variables> = Omit<
  UseMutationOptions<Data | null, Error, Variables>,
  'mutationKey' | 'mutationFn'
>;

/** Sends a mutation. Code outside screens passes `getKey()` to `runTanstackQueryMutation`. */
export function createMutationAccessor<Data, Variables extends object>(document: string) {
  const getKey = () => keyOf(nameOf(document));

  function useStorefrontMutation(options?: MutationOptions<Data, Variables>) {
    return useMutation({
      ...options,
      mutationKey: getKey(),
      mutationFn: (variables: Variables) => fetcher<Data>(document, variables)(),
    });
  }
  return Object.assign(useStorefrontMutation, { getKey });
}
