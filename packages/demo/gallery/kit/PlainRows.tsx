/*
 * Shows a search bar above a history header whose count starts at 3 and drops to 0 on a press;
 * nothing here raises it again.
 */
import { SearchBar } from '@plovista/ui/inputs/SearchBar';
import { HistoryHeader } from '@plovista/uikit/components/lists/HistoryHeader';
import { useState } from 'react';

/** Rows that are no blocks. */
export function PlainRows() {
  const [count, setCount] = useState(3);
  return (
    <>
      <SearchBar label="Search" setFocus={false} />
      <HistoryHeader count={count} onPress={() => setCount(0)} />
    </>
  );
}
