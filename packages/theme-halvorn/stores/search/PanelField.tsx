/*
 * Draws the text field of a search panel and focuses it shortly after mounting. Pressing search
 * picks the first suggestion together with the typed text; with no suggestion yet, the text goes
 * to onSubmit, if there is one.
 */
import { useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';
import { HvnSearchInput } from '../../chrome/search/HvnSearchInput';
import type { SearchPanelProps } from './searchPanel';

interface PanelFieldProps extends SearchPanelProps {
  label: string;
  debounceOnChange?: (text: string) => void;
  style?: { flex: number };
}

/** A modal that lies over another one gets the focus only once it stands. */
const openingTime = 100;

export function PanelField({ locationResult: [first], ...props }: PanelFieldProps) {
  const ownRef = useRef<TextInput>(null);
  // A ref from the caller wins, so that the caller can reach the field too.
  const field = props.inputRef ?? ownRef;
  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), openingTime);
    // A panel that closes within the 100 ms must not focus a field that is gone.
    return () => clearTimeout(timer);
  }, [field]);
  return (
    <HvnSearchInput
      inputRef={field}
      label={props.label}
      defaultText={props.searchTxt}
      setFocus={false}
      selectTextOnFocus
      isClearable={props.isFromCurrentLocation}
      searchLoading={props.isLookingUp}
      onChange={props.setSearchText}
      debounceOnChange={props.debounceOnChange}
      debounceInterval={1000}
      onPress={(text) => (first ? props.selectLocation(first, text) : props.onSubmit?.(text))}
      wholeContainerStyle={props.style}
    />
  );
}
