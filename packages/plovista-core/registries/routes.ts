import { log } from '../log/developerLog';
import type { UnknownRecord } from '../types';
import { type Registration, readRegistry } from './registry';

export interface RouteInput {
  params: Record<string, string>;
  query: UnknownRecord;
}

export type RouteHandler = (input: RouteInput, extra?: unknown) => unknown;

interface Route {
  handler: RouteHandler;
  pattern: (path: string) => Record<string, string> | undefined;
}

declare module '../hooks/points' {
  interface Filters {
    'plovista-routes': Registration<Route>;
  }
}

const registered: Record<string, Route> = {};

function decode(segment: string): string {
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
}

/** Compiles a path of literal and `:named` segments; the result gives the named segments of a path that fits. */
function compilePattern(pattern: string): Route['pattern'] {
  const wanted = pattern.split('/');
  return (path) => {
    const segments = path.split('/');
    if (segments.length !== wanted.length) return undefined;
    const params: Record<string, string> = {};
    for (const [index, name] of wanted.entries()) {
      const segment = segments[index] ?? '';
      if (name.startsWith(':') && segment) params[name.slice(1)] = decode(segment);
      else if (segment !== name) return undefined;
    }
    return params;
  };
}

/** The host of a full URL plays no part; a text that is no URL is taken as the path itself. */
function parseUrl(text: string): { pathname: string; query: UnknownRecord } {
  try {
    const { pathname, searchParams } = new URL(text, 'https://app.invalid');
    return { pathname, query: Object.fromEntries(searchParams.entries()) };
  } catch {
    return { pathname: text, query: {} };
  }
}

export const routes = {
  registerRoute(pattern: string, handler: RouteHandler): void {
    registered[pattern] = { handler, pattern: compilePattern(pattern) };
  },

  getAllRoutes: () => readRegistry('plovista-routes', registered),

  /** Runs the handler of the first route that fits, and gives what it gives; nothing when none does. */
  async handleRoute(
    input: string | { path: string; query?: UnknownRecord },
    extra?: unknown,
  ): Promise<unknown> {
    log('handleRoute', input);
    const [text, ownQuery] = typeof input === 'string' ? [input, {}] : [input.path, input.query];
    const { pathname, query } = parseUrl(text);
    const allRoutes = routes.getAllRoutes();
    for (const { handler, pattern } of Object.values(allRoutes)) {
      const params = pattern(pathname || text);
      if (params) return handler({ params, query: { ...query, ...ownQuery } }, extra);
    }
    log(`No route found for ${text}`, Object.keys(allRoutes));
    return undefined;
  },
};
