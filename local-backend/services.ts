import { chat } from './chat';
import { commerce } from './commerce/service';
import { duvuz } from './duvuz';
import { filters } from './filters/service';
import { assets } from './halvorn/assets';
import { halvorn } from './halvorn/service';
import type { Service } from './http';
import { maps } from './maps';
import { nosto } from './nosto';
import { oneClick } from './oneClick/service';
import { orderEase, orderEditor } from './orderServices';
import { otp } from './otp/service';
import { pages } from './pages';
import { pincodes } from './pincodes';
import { placeholders } from './placeholders';
import { capture } from './plovista/capture';
import { events } from './plovista/events';
import { plovista } from './plovista/service';
import { instafeed, ordersify, sezzle, sezzleHelp } from './productWidgets';
import { rates } from './rates';
import { loox, reviews } from './reviews/service';
import { search } from './search/service';
import { shopify } from './shopify/service';
import { wishlist } from './wishlist/service';
import { xeno } from './xeno';

/** Every outside service that this backend stands in for, by the short name it is reached under. */
export const services: Record<string, Service> = {
  plovista,
  events,
  capture,
  shopify,
  commerce,
  nosto,
  orderEase,
  orderEditor,
  sezzle,
  sezzleHelp,
  instafeed,
  ordersify,
  otp,
  pages,
  rates,
  reviews,
  loox,
  pincodes,
  filters,
  search,
  halvorn,
  wishlist,
  assets,
  chat,
  maps,
  duvuz,
  oneClick,
  oneClickSandbox: oneClick,
  xeno,
  placeholders,
};
