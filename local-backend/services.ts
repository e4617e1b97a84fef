import { commerce } from './commerce/service';
import { assets } from './halvorn/assets';
import { halvorn } from './halvorn/service';
import type { Service } from './http';
import { otp } from './otp/service';
import { pages } from './pages';
import { pincodes } from './pincodes';
import { capture } from './plovista/capture';
import { events } from './plovista/events';
import { plovista } from './plovista/service';
import { shopify } from './shopify/service';

/** Every outside service that this backend stands in for, by the short name it is reached under. */
export const services: Record<string, Service> = {
  plovista,
  events,
  capture,
  shopify,
  commerce,
  otp,
  pages,
  pincodes,
  halvorn,
  assets,
};
