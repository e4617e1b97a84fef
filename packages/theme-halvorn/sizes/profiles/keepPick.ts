import { isRecord } from '@plovista/platform/isRecord';
import { getSizoraResponse } from '../../cache';
import { type Garment, savedDesignTypeOf } from '../garment';
import type { Measurement } from './createMeasurement';
import { expectProfiles } from './keepProfiles';

/**
 * Takes a picked size for the saved one before the sizing service has answered, and when it can't: the shopper may be on
 * the page of the next garment by then. Only a customer whose profiles are loaded has any to change.
 */
export function keepPick(garment: Garment, { stdSize, type }: Measurement): void {
  const response = getSizoraResponse();
  if (!isRecord(response) || !stdSize) return;
  const listOf = (name: string): unknown[] => (Array.isArray(response[name]) ? response[name] : []);
  // A guest's profiles count for as long as there are no others.
  const list =
    listOf('fitProfiles').length === 0 && listOf('guestProfiles').length > 0
      ? 'guestProfiles'
      : 'fitProfiles';
  const kind = {
    categoryName: (garment.productType ?? '').toLowerCase(),
    designType: savedDesignTypeOf(garment),
  };
  const isSameKind = (profile: unknown) =>
    isRecord(profile) && profile.categoryName === kind.categoryName && profile.designType === kind.designType;
  const picked = {
    ...kind,
    type: type ? 'CUSTOM' : 'STANDARD',
    updatedOn: Math.floor(Date.now() / 1000),
    sizora: { stdSize: { value: stdSize, isRecommended: false } },
  };
  const others = listOf(list).filter((profile) => !isSameKind(profile));
  expectProfiles()({ ...response, [list]: [picked, ...others] });
}
