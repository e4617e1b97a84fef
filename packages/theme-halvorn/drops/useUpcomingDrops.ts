import { logError } from '@plovista/core/log/developerLog';
import { retryUpTo } from '@plovista/core/services/queryClient';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { payloadOf } from '@plovista/shopify/data/client/response';
import { useQuery } from '@tanstack/react-query';
import compact from 'lodash/compact';
import keyBy from 'lodash/keyBy';
import sortBy from 'lodash/sortBy';
import uniq from 'lodash/uniq';
import { useEffect, useState } from 'react';
import { type DailyDropEntry, dropTime, fieldOf, isEntry, isUpcoming, nextDropTime } from './dailyDrops';
import { GetMetaObjects } from './GetMetaObjects';
import { getProductData } from './getProductData';
import { reloadStock } from './useInStock';

/** A drop that is still to come, with what it brings. */
export interface UpcomingDrop {
  /** As "YYYY-MM-DD". */
  date: string;
  title: string;
  products: ProductEdge[];
}

const failed = (error: unknown) => logError('Error fetching meta objects:', error);

/** Nothing where they can't be read, which leaves the other drops standing. */
function productIds(entry: DailyDropEntry): string[] {
  try {
    const ids: unknown = JSON.parse(fieldOf(entry, 'products') || '[]');
    if (Array.isArray(ids)) return ids.map(String);
    throw new Error(`The products of the drop "${entry.handle}" are no list`);
  } catch (error) {
    failed(error);
    return [];
  }
}

/** The drops that are to come, by their day. One request brings the products of all of them. */
async function loadDrops(time: string): Promise<UpcomingDrop[]> {
  const { metaobjects } = payloadOf(await GetMetaObjects('daily_drops'));
  const planned = metaobjects.edges.flatMap((edge) => {
    const entry = edge?.node;
    if (!isEntry(entry) || !isUpcoming(fieldOf(entry, 'date'), time, Date.now())) return [];
    return [{ date: fieldOf(entry, 'date'), title: fieldOf(entry, 'text'), ids: productIds(entry) }];
  });
  const ids = uniq(planned.flatMap((drop) => drop.ids));
  const { edges } = ids.length > 0 ? await getProductData(ids) : { edges: [] };
  const found = keyBy(edges, ({ node }) => node.id);
  const drops = planned.map((drop) => ({
    date: drop.date,
    title: drop.title,
    products: compact(drop.ids.map((id) => found[id])),
  }));
  return sortBy(drops, 'date');
}

/** They are loaded again each time that some go live, and with them what is in stock. */
export function useUpcomingDrops() {
  const time = dropTime();
  const { data, isPending, isError, refetch } = useQuery({
    queryKey: ['daily-drops', time],
    async queryFn() {
      try {
        return await loadDrops(time);
      } catch (error) {
        failed(error);
        throw error;
      }
    },
    retry: retryUpTo(1),
  });
  const [now, setNow] = useState(Date.now);
  const next = nextDropTime(time, now);
  useEffect(() => {
    if (next === undefined) return;
    const goLive = () => {
      setNow(Math.max(Date.now(), next + 1));
      // Several views may wait for this moment.
      void refetch({ cancelRefetch: false });
      reloadStock();
    };
    const timer = setTimeout(goLive, next - Date.now());
    return () => clearTimeout(timer);
  }, [next, refetch]);

  const upcoming = (data ?? []).filter(({ date }) => isUpcoming(date, time, now));
  const drops = upcoming.filter(({ products }) => products.length > 0);
  return {
    drops,
    isAnyUpcoming: upcoming.length > 0,
    isLoading: isPending,
    /** There is nothing to show because the shop has not answered. */
    hasFailed: drops.length === 0 && isError,
    reload: () => void refetch(),
  };
}
