import { configuredUrl } from '@plovista/platform/endpoints';
import { type HttpResponse, http } from '@plovista/platform/http';
import { trialHeaders } from '../../retailer/headers';

/** Milliseconds that a shopper may have to wait for an answer. */
const patience = 20_000;

/** Tells the retailer that garments of an order fit. They are named by the ids of their records. */
export const confirmTrialItems = (
  baseUrl: string,
  requestToken: string,
  confirmIds: readonly (string | number)[],
  orderName: string,
): Promise<HttpResponse<{ success?: boolean }>> =>
  http.put(
    `${configuredUrl('halvorn', baseUrl)}/order-module/order-product/confirmTrial?remoteOrderNumber=${encodeURIComponent(orderName)}`,
    confirmIds,
    { headers: trialHeaders(requestToken), timeout: patience },
  );
