import { randomUUID } from 'node:crypto';
import type { Reply, Service } from '../http';

interface Arrival {
  time: string;
  /** What was reported: "app-logs", "app-sessions", "app-events", or the name of an event of the installation. */
  kind: string;
  body: unknown;
}

/** Newest first, as far back as anyone reads. */
const arrivals: Arrival[] = [];
const kept = 1000;

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** The installation that sent the first of the uploaded log entries, or a new one for a sender that has none yet. */
function installationOf(body: unknown): string {
  const { logs } = body as { logs?: { install_id?: unknown }[] };
  const id = Array.isArray(logs) ? logs[0]?.install_id : undefined;
  return typeof id === 'string' && id !== '' ? id : randomUUID();
}

const answers: Record<string, (body: unknown) => unknown> = {
  'app-logs': (body) => ({ install_id: installationOf(body) }),
  'app-sessions': () => ({ session_id: randomUUID() }),
  'app-events': () => ({ status: 'success' }),
};

function take(kind: string, text: string, answer: (body: unknown) => unknown): Reply {
  const body = parse(text);
  if (typeof body !== 'object' || body === null)
    return { status: 400, body: { error: 'The body is no JSON record' } };
  arrivals.unshift({ time: new Date().toISOString(), kind, body });
  arrivals.length = Math.min(arrivals.length, kept);
  return { body: answer(body) };
}

/**
 * The platform's event collector: sessions, batches of events, log entries of developers, and what an installation
 * tells about itself. `/events/log` lists what arrived; DELETE empties it.
 */
export const events: Service = ({ method, path, body }) => {
  if (path === '/log') {
    if (method === 'DELETE') arrivals.length = 0;
    return { body: arrivals };
  }
  if (method !== 'POST') return undefined;
  const [, batch = ''] = /^\/v2\/events\/([^/]+)$/.exec(path) ?? [];
  const answer = Object.hasOwn(answers, batch) ? answers[batch] : undefined;
  if (answer) return take(batch, body, answer);
  const [, event] = /^\/v1\/\d+\/app-events\/([^/]+)$/.exec(path) ?? [];
  return event ? take(decodeURIComponent(event), body, () => ({ status: 'success' })) : undefined;
};
