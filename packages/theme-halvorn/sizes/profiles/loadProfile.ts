import { getSizoraResponse } from '../../cache';
import { type Garment, savedDesignTypeOf } from '../garment';
import { fetchSizora } from './fetchSizora';
import { type FitProfile, readProfiles } from './fitProfile';
import { findProfile } from './profileRules';

/** What the sizing service now knows of the customer's size in garments like this one. */
export async function loadProfile(garment: Garment): Promise<FitProfile | undefined> {
  await fetchSizora();
  return findProfile(
    readProfiles(getSizoraResponse()),
    garment.productType ?? '',
    savedDesignTypeOf(garment),
  );
}
