import { createServer, type IncomingMessage, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';

export interface Call {
  method: string;
  /** The service's own path, without its short name and without the query. */
  path: string;
  query: URLSearchParams;
  headers: IncomingMessage['headers'];
  body: string;
  /** Where this backend is reached, for links in answers. */
  origin: string;
}

/** A text or bytes go out as they are, anything else as JSON. */
export interface Reply {
  status?: number;
  headers?: Record<string, string>;
  body?: unknown;
}

type Answer = Reply | undefined | Promise<Reply | undefined>;

/** Answers the calls below one short name; nothing for a path it does not know. */
export type Service = (call: Call) => Answer;

export interface LoggedRequest {
  method: string;
  /** Path and query as they were sent, short name included. */
  url: string;
  headers: IncomingMessage['headers'];
  body: string;
  status: number;
}

/** A trouble to make: calls whose URL holds `match` are answered late, with an error, or not at all. */
export interface Fault {
  match: string;
  /** Only those with this text in what they send. */
  sent?: string;
  delay?: number;
  /** Answers when this has happened. */
  until?: Promise<unknown>;
  /** Does what the call asks for, and breaks the connection in place of an answer. */
  isLost?: boolean;
  status?: number;
  body?: unknown;
  /** How many calls it touches; all of them when absent. */
  times?: number;
}

export interface Backend {
  url: string;
  requests: LoggedRequest[];
  faults: Fault[];
  close(): Promise<void>;
}

const crossOrigin = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Headers': '*',
  'Access-Control-Allow-Methods': '*',
  'Access-Control-Expose-Headers': '*',
};

async function readBody(request: IncomingMessage): Promise<string> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk as Buffer);
  return Buffer.concat(chunks).toString('utf8');
}

/** The record that a call brings as JSON; nothing when it brings anything else. */
export function jsonOf({ body }: Pick<Call, 'body'>): Record<string, unknown> | undefined {
  try {
    const content: unknown = JSON.parse(body);
    const isRecord = typeof content === 'object' && content !== null && !Array.isArray(content);
    return isRecord ? { ...content } : undefined;
  } catch {
    return undefined;
  }
}

/** The entries of the list that a call brings as JSON; none when it brings anything else. */
export function jsonListOf<Entry>({ body }: Pick<Call, 'body'>): Entry[] {
  try {
    const content: unknown = JSON.parse(body);
    return Array.isArray(content) ? content : [];
  } catch {
    return [];
  }
}

/** What a route's names stand for in this path; nothing when it is another route's. */
function paramsIn(path: string, route: string): Record<string, string> | undefined {
  const parts = path.split('/');
  const wanted = route.split('/');
  const fits = wanted.every((part, index) => (part.startsWith(':') ? parts[index] : parts[index] === part));
  if (!fits || parts.length !== wanted.length) return undefined;
  const named = wanted.flatMap((part, index) =>
    part.startsWith(':') ? [[part.slice(1), decodeURIComponent(parts[index] ?? '')]] : [],
  );
  return Object.fromEntries(named);
}

/** Answers by method and path, each with what stands in the place of the parts with a colon. */
export type RouteTable = Record<string, (params: Record<string, string>, call: Call) => Answer>;

/**
 * A service by its methods and paths: `'GET /orders/:number'`. What stands in the place of a part with a colon comes as
 * the first argument, under its name. Of several that fit, the first one answers.
 */
export const routes =
  (table: RouteTable): Service =>
  (call) => {
    for (const [route, answer] of Object.entries(table)) {
      const [method, path = '/'] = route.split(' ');
      const params = method === call.method && paramsIn(call.path, path);
      if (params) return answer(params, call);
    }
    return undefined;
  };

/** An answer that is still held back keeps nobody waiting once the backend is closed. */
const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms).unref());

function takeFault(faults: Fault[], url: string, body: string): Fault | undefined {
  const fault = faults.find(
    ({ match, sent = '', times }) => url.includes(match) && body.includes(sent) && times !== 0,
  );
  if (fault?.times) fault.times -= 1;
  return fault;
}

/** `/__requests` lists what was asked, `/__faults` takes and lists the troubles; DELETE empties either. */
function control(backend: Backend, method: string, path: string, body: string): Reply | undefined {
  const list = path === '/__requests' ? backend.requests : path === '/__faults' ? backend.faults : undefined;
  if (!list) return undefined;
  if (method === 'DELETE') list.length = 0;
  if (method === 'POST' && path === '/__faults') backend.faults.push(JSON.parse(body) as Fault);
  return { body: list };
}

export async function startBackend(services: Record<string, Service>, port = 0): Promise<Backend> {
  const backend: Backend = { url: '', requests: [], faults: [], close: async () => {} };

  const answer = async (request: IncomingMessage): Promise<Reply> => {
    const method = request.method ?? 'GET';
    const url = request.url ?? '/';
    if (method === 'OPTIONS') return { status: 204 };
    const body = await readBody(request);
    const { pathname, searchParams } = new URL(url, backend.url);
    const controlled = control(backend, method, pathname, body);
    if (controlled) return controlled;

    const entry: LoggedRequest = { method, url, headers: request.headers, body, status: 0 };
    backend.requests.push(entry);
    const fault = takeFault(backend.faults, url, body);
    if (fault?.delay) await wait(fault.delay);
    await fault?.until;
    const [, name = '', path = '/'] = /^\/([^/]+)(\/.*)?$/.exec(pathname) ?? [];
    const reply = fault?.status
      ? { status: fault.status, body: fault.body ?? { error: 'asked for' } }
      : ((await services[name]?.({
          method,
          path,
          query: searchParams,
          headers: request.headers,
          body,
          origin: `http://${request.headers.host ?? new URL(backend.url).host}`,
        })) ?? { status: 404, body: { error: `nothing at ${url}` } });
    entry.status = reply.status ?? 200;
    if (fault?.isLost) request.socket.destroy();
    return reply;
  };

  // A busy machine would notice late that a resting connection was closed, and send the next call into it.
  const server: Server = createServer({ keepAliveTimeout: 0 }, (request, response) => {
    answer(request)
      .catch((error: unknown): Reply => {
        console.error(request.method, request.url, error);
        return { status: 500, body: { error: String(error) } };
      })
      .then(({ status = 200, headers = {}, body }) => {
        const isRaw = typeof body === 'string' || body instanceof Uint8Array;
        const type = isRaw ? 'text/html; charset=utf-8' : 'application/json';
        response.writeHead(status, { ...crossOrigin, 'Content-Type': type, ...headers });
        response.end(isRaw || body === undefined ? body : JSON.stringify(body));
      });
  });
  await new Promise<void>((resolve) => server.listen(port, resolve));
  backend.url = `http://localhost:${(server.address() as AddressInfo).port}`;
  backend.close = () =>
    new Promise((resolve) => {
      server.closeAllConnections();
      server.close(() => resolve());
    });
  return backend;
}
