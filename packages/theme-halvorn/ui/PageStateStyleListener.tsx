import type { BlockViewProps } from '@plovista/app/types';
import { valueAt } from '@plovista/core/dataSources/values';
import { usePageStateApi } from '@plovista/core/state/pageState';
import { useEffect } from 'react';

/** Gives the whole page a background. It draws nothing itself. */
export function PageStateStyleListener({ attributes: { bgColor } }: BlockViewProps<{ bgColor?: string }>) {
  const page = usePageStateApi();
  useEffect(() => {
    const { pageStyle, setPageStateVar } = page.getState();
    if (valueAt(pageStyle, 'rootContainerStyle.backgroundColor') === bgColor) return;
    setPageStateVar('pageStyle', { rootContainerStyle: { backgroundColor: bgColor, flex: 1 } });
  }, [bgColor, page]);
  return null;
}
