import type { RefObject } from 'react';
import type { TextInput } from 'react-native';
import type { GeocodedPlace } from '../places/mapService';

/** A place that the typed text may mean. */
export interface PlaceSuggestion {
  description: string;
  place: GeocodedPlace;
}

/** What both search panels are given. */
export interface SearchPanelProps {
  inputRef?: RefObject<TextInput | null>;
  searchTxt: string;
  setSearchText: (text: string) => void;
  locationResult: PlaceSuggestion[];
  selectLocation: (suggestion: PlaceSuggestion, text: string) => void;
  isFromCurrentLocation: boolean;
  /** The shopper starts the search before there is anything to pick from. */
  onSubmit?: (text: string) => void;
  isLookingUp?: boolean;
  /** Stands where there are no places. */
  notice?: string;
}
