import { readDate } from '@plovista/core/services/readDate';
import dayjs from 'dayjs';
import type { LegacyCart } from '../data/cart/shown/legacyCart';
import type { ShopifySettings } from './settings';

interface StoredBag {
  settings: ShopifySettings;
  checkout?: Partial<LegacyCart> | null;
}

/** Whether the shop wants a stored bag emptied: for its age, or because it is from before a date. */
export function isCartExpired({ settings, checkout }: StoredBag): boolean {
  const { id, createdAt } = checkout ?? {};
  if (settings.clear_cart_by_date && id) {
    if (!createdAt && settings.should_clear_cart_if_no_created_at) return true;
    const limit = readDate(settings.cart_expire_date);
    if (limit && dayjs(createdAt ?? undefined).isBefore(limit)) return true;
  }
  if (!settings.can_cart_expire || !settings.cart_expire_days || !createdAt) return false;
  return dayjs().diff(createdAt, 'day') >= Number.parseInt(String(settings.cart_expire_days), 10);
}
