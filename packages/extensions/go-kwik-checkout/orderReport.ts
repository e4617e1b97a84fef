import { valueAt } from '@plovista/core/dataSources/values';
import type { FilterCallback } from '@plovista/core/hooks/points';
import { markFromOutside } from '@plovista/core/template/outside';
import type { UnknownRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';

declare module '@plovista/core/hooks/points' {
  interface Actions {
    /** Signs the shopper in at the one-click service, for a plug-in that knows how. */
    KWIKPASS_LOGIN: { params: { email: unknown; gkAccessToken: unknown; skipEmailOtp: boolean } };
  }
}

/** The number of an order and the key that opens it; nothing unless the page told of both. */
function readOrder({ checkoutUrl, graphqlOrderId }: UnknownRecord) {
  const orderKey = /[?&]key=([^&#]+)/.exec(String(checkoutUrl))?.[1];
  const orderID = /gid:\/\/shopify\/Order\/(\d+)/.exec(String(graphqlOrderId))?.[1];
  return orderKey && orderID ? { orderKey, orderID } : undefined;
}

/** Finds out of the service's report which order was placed, for whoever completes it. */
export const completeOrderReport: FilterCallback<'plovista-webview-message-data'> = (
  message,
  { onAction },
) => {
  const { plovistaAction: action } = message;
  if (!isRecord(action) || action.action !== 'SET_ORDER_COMPLETE') return message;
  const body = valueAt(action, 'params.orderData.orderSuccessBody');
  if (!isRecord(body)) return message;

  const { email, gk_access_token: gkAccessToken } = body;
  if (email && gkAccessToken) {
    const params = { email, gkAccessToken, skipEmailOtp: true };
    void onAction(markFromOutside({ action: 'KWIKPASS_LOGIN', params }));
  }
  const params = { ...(action.params as UnknownRecord), ...readOrder(body) };
  return { ...message, plovistaAction: { ...action, params } };
};
