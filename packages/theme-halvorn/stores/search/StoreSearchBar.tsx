import type { BlockViewProps } from '@plovista/app/types';
import { isTrue } from '@plovista/core/switches';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { TitleBar } from '../../ui/TitleBar';
import { SearchControl } from './SearchControl';
import { StoreSearchPanel } from './StoreSearchPanel';
import { useSearchControl } from './useSearchControl';

interface StoreSearchBarAttributes {
  /** The search that the page was opened with. */
  searchedTxt?: string;
  isCurrentLocation?: boolean;
}

/** The search of the stores' own page, which starts with what the page was opened for. */
export function StoreSearchBar({ attributes }: BlockViewProps<StoreSearchBarAttributes>) {
  const { searchedTxt = '', isCurrentLocation } = attributes;
  const control = useSearchControl({ isAwaited: true });
  const isHere = isTrue(isCurrentLocation);
  const searchAtOnce = useEffectEvent(() => {
    if (isHere) void control.searchHere();
    else if (searchedTxt) void control.run({ text: searchedTxt });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them is another search
  useEffect(() => searchAtOnce(), [searchedTxt, isHere]);

  return (
    <View style={styles.frame}>
      <SearchControl control={control} label="Search by pincode, city, location" isWhiteBackground>
        <TitleBar title="Our Stores" onClose={control.close} isRuled />
        <StoreSearchPanel {...control.panel} debounceOnChange={control.lookUp} />
      </SearchControl>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { padding: HvnStyleTokens.spacing.md, backgroundColor: HvnStyleTokens.color.white },
});
