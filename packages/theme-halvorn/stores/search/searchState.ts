import { type PageState, usePageState } from '@plovista/core/state/pageState';
import type { StoreMetaobject } from '../directory/storeDirectory';
import type { GeocodedPlace } from '../places/mapService';

/** What the shopper looks for: a text, one of the places that it may mean, or what is near the phone. */
export interface Wanted {
  text: string;
  place?: GeocodedPlace;
  isFromCurrentLocation?: boolean;
}

export interface StoreSearch extends Wanted {
  /** It has no place when the phone does not tell its position. */
  status: 'running' | 'done' | 'failed' | 'placeless';
}

// The views of a page know of each other's searches by these alone.
declare module '@plovista/core/state/pageState' {
  interface PageState {
    /** All stores. */
    storeList?: StoreMetaobject[];
    /** Of the search whose stores are shown; empty once the shopper has cleared the field. */
    searchTxt?: string;
    isFromCurrentLocation?: boolean;
    /** What was found last, the nearest first. */
    newStoreList?: StoreMetaobject[];
    /** The page of the stores shows what was found, or its cities, once this is false. */
    isLoading?: boolean;
    /** A search has brought its stores. */
    findSearch?: boolean;
    /** The search that was started last, whatever becomes of it. */
    storeSearch?: StoreSearch;
  }
}

/** Whether the page shows what was found, in place of what it shows by itself. */
export const isSearchActive = ({ searchTxt, isFromCurrentLocation }: PageState): boolean =>
  Boolean(searchTxt) || isFromCurrentLocation === true;

/** The stores that the shopper has found; nothing while he has not searched. */
export const useFoundStores = (): StoreMetaobject[] | undefined =>
  usePageState((state) => (isSearchActive(state) ? state.newStoreList : undefined));
