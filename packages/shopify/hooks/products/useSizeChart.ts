import { applyFilters } from '@plovista/core/hooks/bus';
import { logError } from '@plovista/core/log/developerLog';
import { useEffect, useState } from 'react';

type ChartUrl = string | null;

/** The address of a product's size chart, asked for once; empty until a plug-in answers, null when none does. */
export function useSizeChart({ product }: { product?: unknown }): { sizeChartUrl: ChartUrl } {
  const [sizeChartUrl, setSizeChartUrl] = useState<ChartUrl>('');
  const [asked] = useState({ product });

  useEffect(() => {
    const ask = async () => applyFilters<ChartUrl | Promise<ChartUrl>>('custom-size-chart-url', null, asked);
    ask().then(setSizeChartUrl, (error) => logError('The size chart could not be told', error));
  }, [asked]);

  return { sizeChartUrl };
}
