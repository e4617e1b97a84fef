import { useFilter, useFresh } from '@plovista/core/hooks/drawing';
import { currencyHelper, roundToWhole, toNumber } from '../../data/format/money';

export interface AppPriceConfig {
  enabled: boolean;
  plpText: string;
  pdpText: string;
  /** The price that the discount is taken off. */
  priceType: string;
}

interface AppPriceProps {
  tags?: string[] | null;
  salePrice?: number | string;
  regularPrice?: number | string;
  source?: 'plp' | 'pdp';
}

const discountTag = '_plovista-discount:';

/** The percentage in a product's discount tag, as it stands there; the number 0 without one. */
function readAppDiscount(tags: string[] | null | undefined): string | number {
  const percentage = tags?.find((tag) => tag.startsWith(discountTag))?.split(':')[1] ?? '';
  return Number(percentage) > 0 ? percentage : 0;
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'app-exclusive-pricing-config': (config: AppPriceConfig) => AppPriceConfig;
  }
}

/** The price that a product has in the app alone. */
export function useAppPrice({ tags, salePrice, regularPrice, source = 'plp' }: AppPriceProps) {
  const config = useFilter('app-exclusive-pricing-config', {
    enabled: false,
    plpText: '',
    pdpText: '',
    priceType: 'salePrice',
  });
  const percentage = readAppDiscount(tags);
  const base = toNumber(config.priceType === 'salePrice' ? salePrice : regularPrice) || 0;
  const appExclusivePrice = String(roundToWhole(base * (1 - Number(percentage) / 100)));
  const appExclusivePriceWithCurrency = useFresh(() => currencyHelper(appExclusivePrice));
  return {
    enabled: config.enabled,
    customText: source === 'pdp' ? config.pdpText : config.plpText,
    appExclusivePricePercentage: percentage,
    appExclusivePrice,
    appExclusivePriceWithCurrency,
  };
}
