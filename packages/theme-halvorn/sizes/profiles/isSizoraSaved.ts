import type { PageState } from '@plovista/core/state/pageState';
import { watchShopper } from '@plovista/shopify/data/customer/watchShopper';
import { getSizoraResponse } from '../../cache';
import { askProfiles } from './fetchSizora';
import { type FitProfile, readProfiles, type SizedProduct, savedSizeOf } from './fitProfile';
import { findProfile, findSavedByMake, findSavedByType, type SavedSize } from './profileRules';

type SetPageState = PageState['setState'];

declare module '@plovista/core/state/pageState' {
  interface PageState {
    /** Whether the retailer knows the shopper’s size for this garment. */
    isSizeSaved?: boolean;
    sizeUpdatedOn?: FitProfile['updatedOn'];
    sizeUpdatedBy?: FitProfile['updatedBy'];
  }
}

export interface SavedSizeDecision {
  displayButton: boolean;
  fitSaved: boolean;
  size?: string;
}

const isEmpty = (response: unknown): boolean => !response || Object.keys(response).length === 0;

/** Notes a saved size on the page, where the bag looks for it. */
function decide(saved: SavedSize | undefined, setPageState: SetPageState): SavedSizeDecision {
  if (!saved) return { displayButton: false, fitSaved: false };
  const { profile, size } = saved;
  setPageState((draft) => {
    draft.sizeUpdatedOn = profile.updatedOn;
    draft.sizeUpdatedBy = profile.updatedBy;
    draft.isSizeSaved = true;
  });
  return { displayButton: true, fitSaved: true, ...(size && { size }) };
}

/** Asks the sizing service whether the customer has a size for this product; nothing when it knows no profiles. */
export async function isSizoraSaved(
  product: SizedProduct | undefined,
  setPageState: SetPageState,
): Promise<SavedSizeDecision | undefined> {
  const isStillHere = watchShopper();
  const response = await askProfiles();
  if (response === undefined || !isStillHere()) return decide(undefined, setPageState);
  if (isEmpty(response)) return undefined;
  const saved = findSavedByType(readProfiles(response), product ?? {});
  return decide(saved && { profile: saved.profile }, setPageState);
}

/** The same from the profiles that were loaded last; null while there are none. */
export function isNewSizoraSaved(
  product: SizedProduct,
  setPageState: SetPageState,
): SavedSizeDecision | null {
  const response = getSizoraResponse();
  if (isEmpty(response)) return null;
  return decide(findSavedByMake(readProfiles(response), product), setPageState);
}

export interface RecommendedSizeResult {
  fitSaved: true;
  size: string;
  isRecommended: true;
  fitProfiles: FitProfile;
}

/** The size that the customer has chosen for garments of this type and make, as it was loaded last. */
export function fetchSizoraRecommendedSize(
  productType: string,
  designType: string,
): RecommendedSizeResult | null {
  const profile = findProfile(readProfiles(getSizoraResponse()), productType, designType);
  const size = savedSizeOf(profile);
  return profile && size ? { fitSaved: true, size, isRecommended: true, fitProfiles: profile } : null;
}
