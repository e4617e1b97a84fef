import type { BlockViewProps } from '@plovista/app/types';
import { isTrue } from '@plovista/core/switches';
import { whenRested } from '@plovista/ui/inputs/whenRested';
import { type RefObject, useEffect, useState } from 'react';
import type { TextInput } from 'react-native';
import { PincodeSearchPanel } from './PincodeSearchPanel';
import { SearchControl } from './SearchControl';
import type { FoundPlace } from './searchStores';
import { useSearchControl } from './useSearchControl';

interface NearestStoreSearchProps {
  /** Chooses dark words, or light ones. */
  isWhiteBackground?: boolean;
  textInputRef?: RefObject<TextInput | null>;
  onFocus?: () => void;
  onFound?: (found: FoundPlace) => void;
  outlivesPage?: boolean;
}

/** How long typing must rest before the map service is asked. */
const pause = 600;

/** Looks for the stores near a pincode or the phone. The page's strip of stores shows what it finds. */
export function NearestStoreSearch({ textInputRef, onFound, ...props }: NearestStoreSearchProps) {
  const control = useSearchControl({ onFound });
  const [rested] = useState(() => whenRested(pause, control.lookUp));
  useEffect(() => rested.cancel, [rested]);

  const setSearchText = (text: string) => {
    control.panel.setSearchText(text);
    rested.call(text);
  };
  return (
    <SearchControl
      {...props}
      control={control}
      label="Search by pincode"
      emptyNotice="Uh-oh! No nearby stores found."
    >
      <PincodeSearchPanel
        {...control.panel}
        inputRef={textInputRef}
        setSearchText={setSearchText}
        onBackPress={control.close}
      />
    </SearchControl>
  );
}

/** The same as a block of a page. */
export const NearestStoreSearchBar = ({
  attributes: { isWhiteBackground },
}: BlockViewProps<{ isWhiteBackground?: boolean }>) => (
  <NearestStoreSearch isWhiteBackground={isTrue(isWhiteBackground)} />
);
