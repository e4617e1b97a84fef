import { logError } from '@plovista/core/log/developerLog';
import type { PageState, usePageStateApi } from '@plovista/core/state/pageState';
import { currentPosition, type Position } from '@plovista/platform/location';
import { nearestStores } from '../directory/nearestStores';
import { findPlaces, type GeocodedPlace, getPlaceDetails } from '../places/mapService';
import type { StoreSearch, Wanted } from './searchState';

type Page = ReturnType<typeof usePageStateApi>;

/** Where a search led. */
export interface FoundPlace {
  position: Position;
  /** Unknown for the phone's own position. */
  place?: GeocodedPlace;
}

async function positionOf(place: GeocodedPlace): Promise<Position> {
  const details = await getPlaceDetails(place.place_id, 'place_id');
  const location = details?.geometry?.location;
  if (!location) throw new Error('The map does not tell where the place is');
  return { latitude: location.lat, longitude: location.lng };
}

/** Nothing if no place has that name. */
export async function findPlace({ text, place }: Wanted): Promise<FoundPlace | undefined> {
  const wanted = place ?? (await findPlaces(text))[0];
  return wanted && { place: wanted, position: await positionOf(wanted) };
}

interface SearchOptions {
  /** Whether the page waits for what is found. */
  isAwaited?: boolean;
}

/**
 * Finds the stores near a place, and tells the page. Only the search that was started last does so. Gives where it led,
 * and nothing if that is unknown.
 */
export async function searchStores(
  page: Page,
  wanted: Wanted,
  { isAwaited = false }: SearchOptions = {},
): Promise<FoundPlace | undefined> {
  const search: StoreSearch = { ...wanted, status: 'running' };
  page.setState({ storeSearch: search, ...(isAwaited && { isLoading: true }) });

  const end = (status: StoreSearch['status'], result: Partial<PageState>): boolean => {
    if (page.getState().storeSearch !== search) return false;
    page.setState({ ...result, storeSearch: { ...search, status }, ...(isAwaited && { isLoading: false }) });
    return true;
  };

  let here: Position | undefined;
  try {
    if (wanted.isFromCurrentLocation) here = await currentPosition();
  } catch (error) {
    logError('Nobody knows where the phone is', error);
    end('placeless', { newStoreList: page.getState().newStoreList ?? [] });
    return undefined;
  }

  try {
    const found = here ? { position: here } : await findPlace(wanted);
    const newStoreList = found ? await nearestStores(found.position.latitude, found.position.longitude) : [];
    const isShown = end('done', {
      searchTxt: wanted.text,
      isFromCurrentLocation: here !== undefined,
      newStoreList,
      findSearch: true,
    });
    return isShown ? found : undefined;
  } catch (error) {
    logError('Stores could not be looked for', error);
    end('failed', { searchTxt: '', isFromCurrentLocation: false, newStoreList: [] });
    return undefined;
  }
}

/** Brings the page back to what it shows without a search. One that is still running changes nothing more. */
export function clearSearch(page: Page, { isAwaited = false }: SearchOptions = {}): void {
  page.setState({
    storeSearch: undefined,
    searchTxt: '',
    isFromCurrentLocation: false,
    ...(isAwaited && { isLoading: false }),
  });
}
