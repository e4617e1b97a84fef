import { applyFilters } from '@plovista/core/hooks/bus';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import { logError } from '@plovista/core/log/developerLog';
import { useEffect, useState } from 'react';

type ChartUrl = string | null;

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'custom-size-chart-url': AsyncFilter<ChartUrl, [about: { product?: unknown }]>;
  }
}

/** The address of a product's size chart, asked for once; empty until a plug-in answers, null when none does. */
export function useSizeChart({ product }: { product?: unknown }): { sizeChartUrl: ChartUrl } {
  const [sizeChartUrl, setSizeChartUrl] = useState<ChartUrl>('');
  const [asked] = useState({ product });

  useEffect(() => {
    const ask = async () => applyFilters('custom-size-chart-url', null, asked);
    ask().then(setSizeChartUrl, (error) => logError('The size chart could not be told', error));
  }, [asked]);

  return { sizeChartUrl };
}
