import type { Service } from './http';
import { events } from './plovista/events';
import { plovista } from './plovista/service';

/** Every outside service that this backend stands in for, by the short name it is reached under. */
export const services: Record<string, Service> = { plovista, events };
