import { useDataSourceV2 } from '@plovista/core/dataSources/queries';
import { valueAt } from '@plovista/core/dataSources/values';
import { usePageState } from '@plovista/core/state/pageState';
import { useEffect, useState } from 'react';

/** What the shop suggests while a search is being typed. */
export interface PredictiveResults {
  queries?: { text: string; styledText?: string; [key: string]: unknown }[];
  collections?: { title: string; handle: string; [key: string]: unknown }[];
  products?: { id: string; title: string; handle: string; [key: string]: unknown }[];
}

const typingPause = 300;

/** The text as it was when the shopper last paused. */
function usePausedText(text: string): string {
  const [paused, setPaused] = useState(text);
  useEffect(() => {
    const timer = setTimeout(() => setPaused(text), typingPause);
    return () => clearTimeout(timer);
  }, [text]);
  return paused;
}

/** Asks for suggestions while the shopper types, and shares them with the blocks of the page. */
export function usePredictiveSearch(text = '') {
  const query = usePausedText(text);
  const isAsking = query.trim() !== '';
  const [{ isLoading }, { item: results }] = useDataSourceV2<PredictiveResults>({
    dataSource: {
      source: 'shopify',
      methodName: 'predictiveSearch',
      params: { query },
      dataExtractor: (response) => valueAt(response, 'data.data.predictiveSearch'),
    },
    enabled: isAsking,
  });

  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  useEffect(() => setPageStateVar('predictiveResults', results), [results, setPageStateVar]);

  return { results, isLoading: isAsking && isLoading };
}
