import { logError } from '@plovista/core/log/developerLog';
import { queryClient } from '@plovista/core/services/queryClient';
import { readDate } from '@plovista/core/services/readDate';
import type { UnknownRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';
import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';
import { numericId } from '@plovista/shopify/data/format/shopifyId';
import dayjs from 'dayjs';
import omit from 'lodash/omit';
import { findTat, getCartProductsTat, type TatDetail } from './getCartProductsTat';
import { type DeliveredGarment, estimateKey, tatRequestItem } from './tatRequest';

type Kind = 'delivery' | 'shipping';

const inDays = (days: unknown) => dayjs().add(Number(days), 'day').format('DD MMM');

/** The day that an answer promises, or else the catalogue. */
export function promisedDay(
  detail: TatDetail | undefined,
  garment: DeliveredGarment,
): { date: string; kind: Kind } | undefined {
  const { customerDeliveryDays, customerShipByDays } = detail ?? {};
  if (Number(customerDeliveryDays)) return { date: inDays(customerDeliveryDays), kind: 'delivery' };
  const shipped = readDate(customerShipByDays);
  if (shipped) return { date: dayjs(shipped).format('DD MMM'), kind: 'shipping' };
  const usual = Number(garment.custom_product_tat?.value);
  return usual ? { date: inDays(usual), kind: 'delivery' } : undefined;
}

/** By which screens hear of the estimates that are stored. */
export const estimatesKey = ['deliveryData'];

async function changeEstimates(change: (stored: UnknownRecord) => UnknownRecord): Promise<void> {
  const estimates = await simpleLocalStore.change<unknown>('deliveryData', (stored) =>
    change(isRecord(stored) ? stored : {}),
  );
  queryClient.setQueryData(estimatesKey, estimates);
}

/** An estimate holds for the day on which it was made. */
export const estimateDay = (): string => dayjs().format('YYYY-MM-DD');

/** Keeps an estimate for the next garment that is made in this way. */
export async function storeDeliveryEstimate(
  pincode: string,
  date: string,
  kind: Kind,
  key: string,
): Promise<void> {
  try {
    await simpleLocalStore.save('deliveryPincode', pincode);
    const estimate = { pincode, message: `Free ${kind} by ${date}`, day: estimateDay() };
    await changeEstimates((stored) => ({ ...stored, [key]: estimate }));
  } catch (error) {
    logError('A delivery estimate could not be kept', error);
  }
}

/** For a promise that no longer holds. One for another postal code stays. */
async function forgetEstimate(pincode: string, key: string): Promise<void> {
  try {
    await changeEstimates((stored) => {
      const estimate = stored[key];
      return isRecord(estimate) && estimate.pincode === pincode ? omit(stored, key) : stored;
    });
  } catch (error) {
    logError('An outdated delivery estimate is still kept', error);
  }
}

/**
 * The day on which a garment reaches a postal code, such as "24 Dec"; null when the retailer can't tell, or nobody wants
 * to know any more. Without an answer of his it fails.
 */
export async function estimateDelivery(
  garment: DeliveredGarment,
  pincode: string,
  signal?: AbortSignal,
): Promise<string | null> {
  if (!garment.productType) {
    logError('No delivery estimate: the product has no type', garment.id);
    return null;
  }
  const { data } = await getCartProductsTat([tatRequestItem(garment)], pincode).catch((error: unknown) => {
    logError('No delivery estimate', error);
    throw error;
  });
  if (signal?.aborted) return null;
  const promise =
    data?.success === true
      ? promisedDay(findTat(data.tatDetails, numericId(garment.id)), garment)
      : undefined;
  if (!promise) {
    void forgetEstimate(pincode, estimateKey(garment));
    return null;
  }
  void storeDeliveryEstimate(pincode, promise.date, promise.kind, estimateKey(garment));
  return promise.date;
}

const day = 86_400_000;

/** Asks anew whenever a day begins, so that the date moves with the calendar, until it is cancelled. */
export function scheduleMidnightRefresh(garment: DeliveredGarment, pincode: string): { cancel(): void } {
  // After a day without an answer comes another one.
  const refresh = () =>
    void estimateDelivery(garment, pincode).catch(() => forgetEstimate(pincode, estimateKey(garment)));
  let daily: ReturnType<typeof setInterval> | undefined;
  const midnight = setTimeout(() => {
    refresh();
    daily = setInterval(refresh, day);
  }, dayjs().add(1, 'day').startOf('day').diff(dayjs()));
  return {
    cancel() {
      clearTimeout(midnight);
      clearInterval(daily);
    },
  };
}
