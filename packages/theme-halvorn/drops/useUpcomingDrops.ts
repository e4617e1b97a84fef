import { logError } from '@plovista/core/log/developerLog';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { payloadOf } from '@plovista/shopify/data/client/response';
import { type UseQueryResult, useQueries, useQuery } from '@tanstack/react-query';
import sortBy from 'lodash/sortBy';
import { useEffect, useState } from 'react';
import {
  type DailyDropEntry,
  fieldOf,
  isEntry,
  nextDropTime,
  upcomingDrops,
  useDropTime,
} from './dailyDrops';
import { GetMetaObjects } from './GetMetaObjects';
import { getProductData } from './getProductData';

/** A drop that is still to come, with what it brings. */
export interface UpcomingDrop {
  /** As "YYYY-MM-DD". */
  date: string;
  title: string;
  products: ProductEdge[];
}

async function noted<T>(load: () => Promise<T>): Promise<T> {
  try {
    return await load();
  } catch (error) {
    logError('Error fetching meta objects:', error);
    throw error;
  }
}

async function loadEntries(): Promise<DailyDropEntry[]> {
  const { metaobjects } = payloadOf(await GetMetaObjects('daily_drops'));
  return metaobjects.edges.flatMap((edge) => (isEntry(edge?.node) ? [edge.node] : []));
}

async function loadDrop(entry: DailyDropEntry): Promise<UpcomingDrop> {
  const ids: unknown = JSON.parse(fieldOf(entry, 'products') || '[]');
  if (!Array.isArray(ids)) throw new Error(`The products of the drop "${entry.handle}" are no list`);
  const products = ids.length > 0 ? (await getProductData(ids)).edges : [];
  return { date: fieldOf(entry, 'date'), title: fieldOf(entry, 'text'), products };
}

/** One drop that can't be loaded leaves the others standing, which don't wait until it has been tried again. */
function gather(results: UseQueryResult<UpcomingDrop>[]) {
  const drops = results.flatMap(({ data }) => (data?.products.length ? [data] : []));
  return {
    drops,
    isLoading: results.some(
      ({ isPending, failureCount }) => isPending && (failureCount === 0 || drops.length === 0),
    ),
    hasFailed: results.some(({ isError }) => isError),
    reload: () => {
      for (const { refetch } of results) void refetch();
    },
  };
}

/** The drops that are still to come, by their day. They are loaded again each time that some go live. */
export function useUpcomingDrops() {
  const time = useDropTime();
  const list = useQuery({ queryKey: ['daily-drops'], queryFn: () => noted(loadEntries) });
  const { refetch } = list;
  const [now, setNow] = useState(Date.now);
  const next = nextDropTime(time, now);
  useEffect(() => {
    if (next === undefined) return;
    const goLive = () => {
      setNow(Math.max(Date.now(), next + 1));
      void refetch();
    };
    const timer = setTimeout(goLive, next - Date.now());
    return () => clearTimeout(timer);
  }, [next, refetch]);

  const entries = sortBy(upcomingDrops(list.data ?? [], time, now), (entry) => fieldOf(entry, 'date'));
  const products = useQueries({
    queries: entries.map((entry) => ({
      queryKey: ['daily-drops', entry.handle, entry.fields],
      queryFn: () => noted(() => loadDrop(entry)),
      retry: 1,
    })),
    combine: gather,
  });
  const isEmpty = products.drops.length === 0;
  const reload = () => {
    void refetch();
    products.reload();
  };
  return {
    drops: products.drops,
    isAnyUpcoming: entries.length > 0,
    isLoading: list.isPending || products.isLoading,
    /** There is nothing to show because the shop has not answered. */
    hasFailed: isEmpty && (list.isError || products.hasFailed),
    reload,
  };
}
