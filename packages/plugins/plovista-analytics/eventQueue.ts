import { getProjectId } from '@plovista/core/config/project';
import type { UnknownRecord } from '@plovista/core/types';
import { installation } from '@plovista/platform/installation';
import { Platform } from 'react-native';
import { aboutApp, sendBatch } from './eventsService';
import { getSession } from './session';

/** The events of one burst go in one request. */
const quietTime = 3000;
/** A phone without an id, which can send nothing, must not fill its memory. */
const longestQueue = 1000;

let queue: UnknownRecord[] = [];
let timer: ReturnType<typeof setTimeout> | undefined;

const totalOf = ({ price, total_amount, value, total_value }: UnknownRecord) =>
  price || total_amount || value || total_value || 0;

const toRecord = (name: string, params: UnknownRecord): UnknownRecord => ({
  app_id: '',
  project_id: getProjectId(),
  event_name: name,
  params,
  total_value: totalOf(params),
  device_os: Platform.OS,
  currency: params.currency ?? '',
  event_time: Date.now(),
  ...aboutApp(),
});

/** Nothing while the phone gives no id, or a session is being opened: whoever opens it sends the queue afterwards. */
async function findSender(): Promise<{ install_id: string; session_id: string } | undefined> {
  const install_id = await installation.getId().catch(() => undefined);
  const session_id = install_id && (await getSession(install_id));
  return session_id ? { install_id, session_id } : undefined;
}

async function flush(): Promise<void> {
  const sender = await findSender();
  if (!sender || queue.length === 0) return;
  const events = queue.map((event) => ({ ...event, ...sender }));
  queue = [];
  // A batch that gets lost is not sent again: it may have arrived.
  await sendBatch(events).catch(() => {});
}

export async function queueEvent(name: string, params: UnknownRecord = {}): Promise<void> {
  queue = [...queue, toRecord(name, params)].slice(-longestQueue);
  if (!(await findSender())) return;
  clearTimeout(timer);
  timer = setTimeout(flush, quietTime);
}
