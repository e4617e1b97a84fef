import { doubtConnection } from './connection';

export interface HttpOptions {
  headers?: Record<string, string>;
  /** Milliseconds after which the request is given up: a minute, unless the caller has less or more patience. */
  timeout?: number;
  /** Milliseconds within which the answer has to begin. On a slow line it may then take the rest of the time to arrive. */
  patience?: number;
  /** For a `post` that changes nothing: it has `readPatience`, and is made again when its line breaks. */
  isRead?: boolean;
}

export interface HttpResponse<T = unknown> {
  status: number;
  headers: Record<string, string>;
  /** The body: read as JSON where it is JSON, else the text. */
  data: T;
}

/**
 * The `patience` for what only reads, and can be asked again: a service that takes requests and answers none would keep the
 * shopper waiting for the whole time. A change that is given up may still be made, so it has no such limit.
 */
export const readPatience = 15_000;

/** A request that got no answer, or one with an error status; the answer is then in `response`. */
export class HttpError extends Error {
  constructor(
    message: string,
    readonly response?: HttpResponse,
    /** Whether it was given up because the time was over. */
    readonly isLate = false,
  ) {
    super(message);
    this.name = 'HttpError';
  }
}

/** Whether a request has failed for want of an answer, after all the time that anybody would wait. */
export const isLate = (error: unknown): boolean => error instanceof HttpError && error.isLate;

const hasType = (headers: Record<string, string>): boolean =>
  Object.keys(headers).some((name) => name.toLowerCase() === 'content-type');

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

async function request<T>(method: string, url: string, body: unknown, options: HttpOptions = {}) {
  // Without a limit, Android waits for an answer without end, and so would screens.
  const { headers = {}, timeout = 60_000, isRead, patience = isRead ? readPatience : timeout } = options;
  const abort = new AbortController();
  const [untilBegun, untilDone] = [patience, timeout].map((time) => setTimeout(() => abort.abort(), time));
  const isJson = body !== undefined && typeof body !== 'string' && !(body instanceof FormData);
  try {
    const answer = await fetch(url, {
      method,
      headers: isJson && !hasType(headers) ? { 'Content-Type': 'application/json', ...headers } : headers,
      body: isJson ? JSON.stringify(body) : (body as BodyInit | undefined),
      signal: abort.signal,
    });
    clearTimeout(untilBegun);
    const text = await answer.text();
    // What has come of an answer that was given up may pass for all of it.
    if (abort.signal.aborted) throw new Error('The answer was given up halfway');
    const response: HttpResponse<T> = {
      status: answer.status,
      headers: Object.fromEntries(answer.headers.entries()),
      data: parse(text) as T,
    };
    if (!answer.ok) throw new HttpError(`Request failed with status code ${answer.status}`, response);
    return response;
  } catch (error) {
    if (!(error instanceof HttpError)) doubtConnection();
    if (abort.signal.aborted) throw new HttpError('No answer in time', undefined, true);
    throw error;
  } finally {
    clearTimeout(untilBegun);
    clearTimeout(untilDone);
  }
}

/** Milliseconds. A failure that takes longer has cost the shopper enough time. */
const soon = 3_000;

async function withRetry<T>(send: () => Promise<T>, mayPass: (error: unknown) => boolean): Promise<T> {
  const begun = Date.now();
  try {
    return await send();
  } catch (error) {
    if (Date.now() - begun > soon || !mayPass(error)) throw error;
    return send();
  }
}

/** Whether the same request may succeed a moment later: the connection broke, or the server failed at its part. */
const mayPass = (error: unknown): boolean =>
  !(error instanceof HttpError && error.response && error.response.status < 500);

const isBroken = (error: unknown): boolean => !(error instanceof HttpError);

/** A line breaks when a phone goes from Wi-Fi to mobile, say. Phones then repeat a `get` by themselves, but no `post`. */
function post<T = unknown>(url: string, body?: unknown, options?: HttpOptions): Promise<HttpResponse<T>> {
  const send = () => request<T>('POST', url, body, options);
  return options?.isRead ? withRetry(send, isBroken) : send();
}

/** The app's HTTP client: JSON in and out, a time limit, an error for an error status. */
export const http = {
  /** Has `readPatience`, unless it is given a `timeout`. */
  get: <T = unknown>(url: string, options: HttpOptions = {}) =>
    request<T>('GET', url, undefined, { patience: options.timeout ?? readPatience, ...options }),
  /** For what the start depends on, and screens: one request that was lost does not decide. */
  getWithRetry: <T = unknown>(url: string, options?: HttpOptions) =>
    withRetry(() => http.get<T>(url, options), mayPass),
  post,
  put: <T = unknown>(url: string, body?: unknown, options?: HttpOptions) =>
    request<T>('PUT', url, body, options),
  delete: <T = unknown>(url: string, options?: HttpOptions) => request<T>('DELETE', url, undefined, options),
};
