import { useEffect, useState } from 'react';
import { recordSearches, searchHistory } from './searchHistory';

/** The shopper's recent searches, as they were when the screen opened. */
export function useRecentSearch() {
  const [queries, setQueries] = useState<string[]>([]);

  useEffect(() => {
    recordSearches();
    void searchHistory.read().then((history) => history.length > 0 && setQueries(history));
  }, []);

  return {
    queries,
    getQueries: searchHistory.read,
    async clearQueries(): Promise<void> {
      if (await searchHistory.clear()) setQueries([]);
    },
    async removeQuery(text: string): Promise<void> {
      if (await searchHistory.remove(text)) setQueries((shown) => shown.filter((entry) => entry !== text));
    },
  };
}
