import type { BlockViewProps } from '@plovista/app/types';
import { settings } from '../settings';
import { BannerPicture, bannerIn } from '../ui/BannerPicture';

/** The retailer's picture on the page of a product. The first one of its setting belongs to collections. */
export function StylistBanner({ onAction }: BlockViewProps) {
  const banner = bannerIn(settings.celebrity_collection_banner, 1);
  return banner ? <BannerPicture banner={banner} aspectRatio={1} onAction={onAction} /> : null;
}
