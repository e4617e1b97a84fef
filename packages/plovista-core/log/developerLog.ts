import { serviceUrl } from '@plovista/platform/endpoints';
import isPlainObject from 'lodash/isPlainObject';
import { Platform } from 'react-native';
import { appSettings } from '../appSettings';
import { redact } from './redact';
import { reportedContext, reportedParams } from './reported';

export interface LogEntry {
  data: unknown[];
  /** Milliseconds since 1970. */
  __timeStamp: number;
}

let active = false;
let entries: LogEntry[] = [];
let readIds = (): { installId?: string; sessionId?: string } => ({});

/** Whoever keeps the ids of the installation and of the current session with the events service hands them in. */
export function provideCollectorIds(read: typeof readIds): void {
  readIds = read;
}

export function activateDeveloperMode(): void {
  active = true;
}

export function deActivateDeveloperMode(): void {
  active = false;
}

export const isDeveloperModeActivated = () => active;

/** Newest first. */
export const getLogs = () => entries;

export function clearLogs(): void {
  entries = [];
}

/** Records and uploads the values while developer mode is on, as far as reports may hold them. */
export function log(...values: unknown[]): void {
  if (!active) return;
  // It is uploaded too.
  const data = values.map((value) =>
    isPlainObject(value) ? reportedParams(Object(value)) : reportedContext(value),
  );
  const entry: LogEntry = { data, __timeStamp: Date.now() };
  upload(entry).catch(() => {}); // An entry that could not be uploaded still stands in the list.
  entries.unshift(entry);
}

/** For a failure that the app survives: it also shows on the console, where developers look first. */
export function logError(...values: unknown[]): void {
  console.error(...redact(values));
  log(...values);
}

async function upload(entry: LogEntry): Promise<void> {
  const { installId = '', sessionId = '' } = readIds();
  const record = {
    params: entry,
    app_name: appSettings.getOption('appname'),
    project_id: appSettings.getOption('project_id'),
    device_os: Platform.OS,
    install_id: installId,
    session_id: sessionId,
  };
  await fetch(`${serviceUrl('events')}/v2/events/app-logs`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ logs: [record] }),
  });
}
