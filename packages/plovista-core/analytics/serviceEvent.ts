import type { UnknownRecord } from '../types';

/** An event on its way to one service, as filters find and may change it. */
export interface ServiceEvent {
  eventName: string;
  params: UnknownRecord;
  /** What the app knows of the event besides. */
  eventObject?: object;
}
