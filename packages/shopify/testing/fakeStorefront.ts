import { queryClient } from '@plovista/core/services/queryClient';
import { forgetReads } from '@plovista/core/services/sharedReads';
import type { UnknownRecord } from '@plovista/core/types';
import { http } from '@plovista/platform/http';
import type { GraphQLBody } from '../data/client/operation';
import type { GraphQLResult } from '../data/client/response';
import { validateDocument } from './validateDocument';

export interface SentRequest {
  url: string;
  headers: Record<string, string>;
  query: string;
  variables: UnknownRecord;
}

interface Options {
  headers?: Record<string, string>;
  /** False for documents of the older checkout, which the schema no longer has. */
  isInSchema?: boolean;
}

// The query cache keeps answers for minutes, and Jest would wait for that.
afterAll(() => queryClient.clear());

/**
 * Takes the place of the API in a test and gives the list of what is sent. Every document is checked against the
 * API's schema, with its variables, and a request that the API would refuse fails.
 */
export function fakeStorefront(
  answer: (request: SentRequest) => GraphQLResult | Promise<GraphQLResult> = () => ({ data: {} }),
  { headers = {}, isInSchema = true }: Options = {},
): SentRequest[] {
  forgetReads();
  const requests: SentRequest[] = [];
  const post = async (url: string, body?: unknown, options?: { headers?: Record<string, string> }) => {
    const { query, variables = {} } = JSON.parse(JSON.stringify(body)) as GraphQLBody;
    const request = { url, headers: options?.headers ?? {}, query, variables };
    requests.push(request);
    const problems = isInSchema ? validateDocument(query, variables) : [];
    if (problems.length > 0) throw new Error(`The API refuses this:\n${problems.join('\n')}\n\n${query}`);
    return { status: 200, headers, data: await answer(request) };
  };
  jest.spyOn(http, 'post').mockImplementation(post as typeof http.post);
  return requests;
}
