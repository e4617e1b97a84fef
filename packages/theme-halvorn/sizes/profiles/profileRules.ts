import { type FitProfile, readyToWearTag, type SizedProduct, savedSizeOf } from './fitProfile';

/*
 * Which profile tells the size of a garment. In each rule the first one of its kind counts, also when it holds no
 * size that was chosen.
 */

/** A profile that settles a product's size; without `size` it is made to the customer's own measures. */
export interface SavedSize {
  profile: FitProfile;
  size?: string;
}

const typeOf = ({ productType = '' }: SizedProduct): string => productType.toLowerCase();

const withSize = (profile: FitProfile | undefined): SavedSize | undefined => {
  const size = savedSizeOf(profile);
  return profile && size ? { profile, size } : undefined;
};

/** The profile of a kind of garment that is made in this way. */
export const findProfile = (
  profiles: FitProfile[],
  productType: string,
  designType: string,
): FitProfile | undefined =>
  profiles.find(
    (profile) => profile.categoryName === productType.toLowerCase() && profile.designType === designType,
  );

/** Goes by the product type alone. Any profile of shirts settles a shirt, one with a proposed size too. */
export function findSavedByType(profiles: FitProfile[], product: SizedProduct): SavedSize | undefined {
  const type = typeOf(product);
  const profile = profiles.find(({ categoryName }) => categoryName === type);
  return type === 'shirt' ? profile && { profile } : withSize(profile);
}

/** Goes by how the garment is made, too. */
export function findSavedByMake(profiles: FitProfile[], product: SizedProduct): SavedSize | undefined {
  const type = typeOf(product);
  const { tags = [] } = product;
  const own = profiles.filter(({ categoryName }) => categoryName === type);
  const ofMake = (designType: string) => withSize(findProfile(own, type, designType));
  if (type === 'shirt') {
    const [first] = own;
    const isMadeToMeasure = own.some(({ designType }) => designType !== 'READY_TO_WEAR');
    if (first && isMadeToMeasure) return { profile: first };
    return tags.includes(readyToWearTag) ? ofMake('READY_TO_WEAR') : undefined;
  }
  if (type === 'jackets') {
    return ofMake(tags.includes('Product Type-Semi-Stitched') ? 'SEMI_STITCHED' : 'HEMMING');
  }
  return withSize(own[0]);
}
