import type { Page } from '../../page';
import { orderDesign } from './designs';
import { garmentStory } from './garmentStory';
import { gentlemansCut } from './gentlemansCut';
import { retailerHome } from './home';
import { retailerMenu } from './menu';
import { nearestStore } from './nearestStore';
import { occasions } from './occasions';
import { outfit } from './outfit';
import { pieceOfTheMonth } from './pieceOfTheMonth';
import { garmentReviews } from './reviews';
import { alterations, contact, stylist } from './service';
import { garmentSize, sizeChart, sizes } from './sizes';
import { retailerTabs } from './tabs';

/** What the retailer's theme opens or completes, by the ids that it knows. */
export const retailer: Record<string, Page> = {
  aRryZlhDJX: retailerHome,
  'tab-menu': retailerMenu,
  tabhomenew: retailerTabs,
  Z29QRa3Sx6: contact,
  '1KNL3ppuN2': stylist,
  alterationsexchangesrefunds: alterations,
  occasions,
  'piece-of-the-month': pieceOfTheMonth,
  'nearest-store': nearestStore,
  'the-outfit': outfit,
  sizes,
  'garment-size': garmentSize,
  'size-chart': sizeChart,
  promotion: gentlemansCut,
  'garment-story': garmentStory,
  'garment-reviews': garmentReviews,
  'order-design': orderDesign,
};
