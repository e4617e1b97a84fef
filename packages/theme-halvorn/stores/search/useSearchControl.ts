/*
 * Joins the page's one store search to the panel of a single control. The search, the shown text
 * and the store list are read from page state, so controls on a page agree, while the typed text
 * and the open panel belong to each control alone. A pick, a submitted text, a retry or the
 * phone's own position goes through `run`, which closes the panel and hands over to
 * `searchStores`; that writes to page state, and the selectors here bring the outcome back.
 */
import { usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import { useState } from 'react';
import { isSearchActive, type Wanted } from './searchState';
import { clearSearch, type FoundPlace, searchStores } from './searchStores';
import { usePlaceSuggestions } from './usePlaceSuggestions';

interface SearchControlOptions {
  /** Whether the page waits for what is found. */
  isAwaited?: boolean;
  onFound?: (found: FoundPlace) => void;
}

/** What a shopper does to find a store. All controls of a page show the same search. */
export function useSearchControl({ isAwaited, onFound }: SearchControlOptions = {}) {
  const page = usePageStateApi();
  const search = usePageState((state) => state.storeSearch);
  const isActive = usePageState(isSearchActive);
  const shownText = usePageState(({ searchTxt }) => searchTxt ?? '');
  const isHere = usePageState((state) => state.isFromCurrentLocation === true);
  // A list that was never loaded has no length, so it does not count as having found nothing; only
  // an empty one does.
  const hasFoundNothing = usePageState((state) => isSearchActive(state) && state.newStoreList?.length === 0);
  const [isOpen, setOpen] = useState(false);
  const [typed, setTyped] = useState('');
  const { lookUp, isUnknown, ...suggestions } = usePlaceSuggestions(typed);

  const show = (isPanelOpen: boolean) => {
    setOpen(isPanelOpen);
    page.setState({ isModalVisible: isPanelOpen });
  };
  const run = async (wanted: Wanted) => {
    show(false);
    // Nothing comes back when the search failed, led to no place, or was overtaken by a newer one
    // or cleared, so `onFound` is not called then.
    const found = await searchStores(page, wanted, { isAwaited });
    if (found) onFound?.(found);
  };
  const clear = () => clearSearch(page, { isAwaited });
  // What is being looked for, or could not be, stays in the field.
  const isUnderWay = search?.status === 'running' || search?.status === 'failed';
  // `searchTxt` is written only when a search ends, and a failure empties it, so the text has to
  // come from the search itself until then. After a failed search for "Pune", `shownText` is ''
  // but the field still reads "Pune".
  const field = isUnderWay ? search : { text: shownText, isFromCurrentLocation: isHere };

  return {
    ...field,
    status: search?.status,
    hasFoundNothing,
    hasSomethingToClear: isActive || isUnderWay,
    isOpen,
    open() {
      setTyped(field.text);
      show(true);
    },
    close: () => show(false),
    run,
    searchHere: () => run({ text: '', isFromCurrentLocation: true }),
    // The old search hands on its status too, but `searchStores` sets it to 'running' on a new
    // object, which also tells the retry apart from the attempt before it.
    retry: () => search && run(search),
    clear,
    lookUp,
    panel: {
      ...suggestions,
      searchTxt: typed,
      isFromCurrentLocation: isHere,
      setSearchText(text: string) {
        setTyped(text);
        // Emptying the field also drops the search from page state, so one still running can't
        // show its stores afterwards.
        if (!text) clear();
      },
      selectLocation: ({ place, description }: (typeof suggestions.locationResult)[number]) =>
        void run({ text: description, place }),
      onSubmit(text: string) {
        if (text.trim() && !isUnknown) void run({ text: text.trim() });
      },
    },
  };
}

export type SearchControl = ReturnType<typeof useSearchControl>;
