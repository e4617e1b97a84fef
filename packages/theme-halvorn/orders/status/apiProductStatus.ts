import { configuredUrl } from '@plovista/platform/endpoints';
import { type HttpResponse, http } from '@plovista/platform/http';
import { retailerEnvironment } from '../../retailer/environment';
import { orderStatusHeaders } from '../../retailer/headers';

/** Marks orders of the web shop and of the app. Each garment of theirs is a line of its own already. */
export const onlineStore = 'Ririz Uzeviz';

/** What the retailer's order module knows of one garment. */
export interface OrderStatusRecord {
  /** Confirms the garment's fit. */
  id?: string | number;
  store?: string;
  sku?: string;
  /** Of an order of the online store: the `_timestamp` of the garment's line. */
  timestamp?: string | number;
  /** By which lists of garments are ordered. */
  param?: number;
  status?: string;
  /** The colour that the status is shown in. */
  hexCode?: string;
  trackingUrl?: string;
  /** HTML. */
  message?: string;
  /** The parcel's number. */
  awbNo?: string;
  shippingDate?: string;
  isTrial?: boolean;
  isTrialConfirmed?: boolean;
  customizedAttributes?: { attributeName?: string; values?: string[] }[];
  /** Counts the garments of one SKU from 1. The app adds it, to find a garment's line by it. */
  sorting?: number;
}

interface OrderStatusReply {
  success?: boolean;
  data?: OrderStatusRecord[];
}

/** Milliseconds after which an order shows without the state of its garments. Whoever has just paid waits for two of these. */
const patience = 7000;

/** Asks how far each garment of an order is. The order is named by the number of its id. */
export const apiProductStatus = (
  baseUrl: string,
  requestToken: string,
  orderNumber: string,
): Promise<HttpResponse<OrderStatusReply>> =>
  http.get<OrderStatusReply>(
    `${configuredUrl('halvorn', baseUrl)}/order-module/v2/getShopiy/ProductStatus/IN-${orderNumber}`,
    { headers: orderStatusHeaders(retailerEnvironment(), requestToken), timeout: patience },
  );
