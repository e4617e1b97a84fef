import { redact } from '@plovista/core/log/redact';
import { settings } from './settings';

/** Writes to the console what the app and the customiser page tell of a garment, where the settings ask for it. */
export function showData(heading: string, data: unknown): void {
  if (settings.show_logs === true) console.log('PLOVISTA_HVN_LOGS', heading, redact(data));
}
