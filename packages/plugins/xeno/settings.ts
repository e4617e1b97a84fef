import { useExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import type { ListAttribute } from '@plovista/core/template/toList';
import { toPercentage } from '@plovista/shopify/data/format/money';

export interface XenoSettings {
  /** What the tag of a member begins with. */
  userTagsForXenoStartsWith?: string;
  /** What members save, in percent. */
  discountPercentageOnMembership?: number | string;
  showMembershipPageButtonOnMenu?: unknown;
  showMembershipPageButtonOnCart?: unknown;
  showMembershipPageButtonOnPDP?: unknown;
  displayDiscountedPriceInPDP?: unknown;
  /** The shop's address at the commerce platform. */
  shopifyStoreUrl?: string;
  /** Where the web store lies, without a slash at its end, as a browser names it to others. */
  StoreDomainOriginUrl?: string;
  /** What one can become a member by, as numbers of products. */
  productids?: ListAttribute<{ product_id?: number | string } | null>;
  /** The page that the menu leads to. */
  membershipPageId?: string;
  webStoreUrl?: string;
  /** The texts of a product's page that say nothing of what only stores sell, by their client ids. */
  offlineExclusiveBlockIds?: ListAttribute<string>;
  /** Pictures: the programme's logo, its name among words, and the way to it from the menu. */
  membershipLogoUrl?: string;
  insiderLogoUrl?: string;
  joinBannerUrl?: string;
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    xeno: XenoSettings;
  }
}

export const useXenoSettings = (): XenoSettings => useExtensionSettings('xeno') ?? {};

/** What members save, in percent; nothing where the shop does not say. */
export function percentageIn({ discountPercentageOnMembership }: XenoSettings): number | undefined {
  const percentage = toPercentage(discountPercentageOnMembership || undefined);
  return Number.isNaN(percentage) ? undefined : percentage;
}
