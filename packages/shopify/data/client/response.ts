import type { UnknownRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';

/** The body of an answer. `errors` can stand beside data, and the data can be partial then. */
export interface GraphQLResult<Data = UnknownRecord> {
  data?: Data | null;
  errors?: { message: string; [key: string]: unknown }[];
}

/** What the client's methods complete with. One that answers without a request gives no `status` and `headers`. */
export interface StorefrontResponse<Data = UnknownRecord> {
  data: GraphQLResult<Data>;
  status?: number;
  headers?: Record<string, string>;
}

/** A shop that answers with neither data nor errors has not said what became of a request. */
export function expectResult<Response extends { data: GraphQLResult<unknown> }>(
  response: Response,
): Response {
  const { data: body }: { data: unknown } = response;
  if (isRecord(body) && (body.data !== undefined || body.errors)) return response;
  throw new Error('The shop gave no answer');
}

/** An answer without a request. */
export const answerWith = <Data>(data: Data): StorefrontResponse<Data> => ({ data: { data } });

/** The data of an answer, for whoever cannot go on without it. */
export function payloadOf<Data>({ data: { data, errors } }: StorefrontResponse<Data>): Data {
  if (!data) throw new Error(errors?.[0]?.message ?? 'The answer holds no data');
  return data;
}
