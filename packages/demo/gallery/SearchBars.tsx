import { SearchBar } from '@plovista/ui/inputs/SearchBar';
import { useState } from 'react';
import { View } from 'react-native';

/** A search bar that looks busy between typing and searching. */
export function SearchBars() {
  const [typed, setTyped] = useState('');
  const [searched, setSearched] = useState('');
  return (
    <View>
      <SearchBar
        label="Search Product"
        setFocus={false}
        searchLoading={typed !== searched}
        onChange={setTyped}
        debounceOnChange={setSearched}
      />
    </View>
  );
}
