import { retryUpTo } from '@plovista/core/services/queryClient';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { findPlaces, type GeocodedPlace } from '../places/mapService';
import type { PlaceSuggestion } from './searchPanel';

const describe = (place: GeocodedPlace): PlaceSuggestion => ({
  place,
  description: (place.address_components ?? []).map(({ long_name }) => long_name).join(', '),
});

/** The places that a typed text may mean. The map service is asked for a text once that is handed to `lookUp`. */
export function usePlaceSuggestions(typed: string) {
  const [sought, lookUp] = useState('');
  const text = typed.trim();
  const { data, isFetching, isError } = useQuery({
    queryKey: ['places', text],
    queryFn: () => findPlaces(text),
    enabled: text !== '' && sought.trim() === text,
    retry: retryUpTo(1),
  });
  const isUnknown = data?.length === 0;
  return {
    lookUp,
    locationResult: data?.map(describe) ?? [],
    isLookingUp: isFetching,
    isUnknown,
    notice: isError ? 'Something went wrong' : isUnknown ? 'We know no place of that name' : undefined,
  };
}
