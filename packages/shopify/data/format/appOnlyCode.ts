import { getExtensionConfig } from '@plovista/core/plugins/extensionSettings';

/** A discount code as the shopper reads it. Those made for the app alone carry a mark at their end. */
export function withoutAppMark(code: string): string {
  const prefix = getExtensionConfig<string | undefined>('app-only-coupons', 'couponPrefix');
  const suffix = getExtensionConfig<string | undefined>('app-only-coupons', 'couponSufix');
  const isMarked = prefix && suffix && code.startsWith(prefix) && code.endsWith(suffix);
  return isMarked ? code.replace(`_${suffix}`, '') : code;
}
