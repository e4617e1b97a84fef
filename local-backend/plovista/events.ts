import { randomUUID } from 'node:crypto';
import { type Call, jsonOf, type Reply, routes } from '../http';

interface Arrival {
  time: string;
  /** What was reported: "app-logs", "app-sessions", "app-events", or the name of an event of the installation. */
  kind: string;
  body: unknown;
}

/** Newest first, as far back as anyone reads. */
const arrivals: Arrival[] = [];
const kept = 1000;

/** The installation that sent the first of the uploaded log entries, or a new one for a sender that has none yet. */
function installationOf(body: unknown): string {
  const { logs } = body as { logs?: { install_id?: unknown }[] };
  const id = Array.isArray(logs) ? logs[0]?.install_id : undefined;
  return typeof id === 'string' && id !== '' ? id : randomUUID();
}

function take(kind: string, call: Call, answer: (body: unknown) => unknown): Reply {
  const body = jsonOf(call);
  if (!body) return { status: 400, body: { error: 'The body is no JSON record' } };
  arrivals.unshift({ time: new Date().toISOString(), kind, body });
  arrivals.length = Math.min(arrivals.length, kept);
  return { body: answer(body) };
}

const success = () => ({ status: 'success' });

/**
 * The platform's event collector: sessions, batches of events, log entries of developers, what an installation tells
 * about itself, and below `/intercepted` what the app forwards. `/events/log` lists what arrived; DELETE empties it.
 */
export const events = routes({
  'POST /v2/events/app-logs': (_, call) =>
    take('app-logs', call, (body) => ({ install_id: installationOf(body) })),
  'POST /v2/events/app-sessions': (_, call) =>
    take('app-sessions', call, () => ({ session_id: randomUUID() })),
  'POST /v2/events/app-events': (_, call) => take('app-events', call, success),
  'POST /v1/:project/app-events/:event': ({ event = '' }, call) => take(event, call, success),
  'POST /intercepted/:kind/:name': ({ name = '' }, call) => take(name, call, success),
  'POST /intercepted/:kind/:service/:name': ({ name = '' }, call) => take(name, call, success),
  'GET /log': () => ({ body: arrivals }),
  'DELETE /log': () => {
    arrivals.length = 0;
    return { body: arrivals };
  },
});
