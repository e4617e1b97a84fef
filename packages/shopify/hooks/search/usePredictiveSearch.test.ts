import { renderHookOnPage } from '@plovista/app/testing/onPage';
import { act } from '@testing-library/react-native';
import { answerMethods } from '../../testing/answerMethods';
import { usePredictiveSearch } from './usePredictiveSearch';
import { useSearchSuggest } from './useSearch';

const asked = answerMethods({
  async predictiveSearch({ params }) {
    await new Promise((resolve) => setTimeout(resolve, 50));
    return { data: { data: { predictiveSearch: { queries: [{ text: `${params.query} shirt` }] } } } };
  },
});

const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

it('asks once the shopper pauses, and shares what it gets with the page', async () => {
  jest.useFakeTimers();
  const { result, rerender, page } = renderHookOnPage(usePredictiveSearch, { initialProps: '' });
  for (const typed of ['l', 'li', 'linen']) {
    rerender(typed);
    await wait(290);
  }
  expect(asked).toEqual([]);
  await wait(10);
  expect(result.current).toEqual({ results: undefined, isLoading: true });
  await wait(50);
  const results = { queries: [{ text: 'linen shirt' }] };
  expect(result.current).toEqual({ results, isLoading: false });
  expect(page().predictiveResults).toEqual(results);

  rerender('  ');
  await wait(300);
  expect(result.current).toEqual({ results: undefined, isLoading: false });
  expect(page().predictiveResults).toBeUndefined();
  expect(asked.map(({ params }) => params)).toEqual([{ query: 'linen' }]);
});

it('has no terms when a search service suggests none', () => {
  const terms = { items: ['linen'] };
  const read = (blockData: unknown) =>
    renderHookOnPage(() => useSearchSuggest({ blockData })).result.current.terms;
  expect(read({ data: { terms } })).toEqual(terms);
  expect(read({ data: { terms: { items: [] } } })).toEqual([]);
  expect(read(undefined)).toEqual([]);
});
