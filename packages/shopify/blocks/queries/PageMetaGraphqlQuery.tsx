import type { BlockViewProps } from '@plovista/app/types';
import { useDataSourceV2 } from '@plovista/core/dataSources/queries';
import { valueAt } from '@plovista/core/dataSources/values';
import { usePageMetaDataActions } from '@plovista/core/services/pageMetaData';
import type { UnknownRecord } from '@plovista/core/types';
import { useEffect, useEffectEvent } from 'react';

interface MetaQueryAttributes {
  /** A document of the shop's API. */
  query?: string;
  variables?: UnknownRecord;
  /** The name under which any block of the page finds the answer. */
  pageStateName?: string;
}

/** Asks the shop something for the whole page. It draws nothing. */
export function PageMetaGraphqlQuery({ attributes }: BlockViewProps<MetaQueryAttributes>) {
  const { query, variables = {}, pageStateName = '' } = attributes;
  const [{ isLoading, isFetching, error }, { item: data }] = useDataSourceV2({
    dataSource: {
      source: 'shopify',
      methodName: 'gqlQuery',
      params: { query, variables },
      dataExtractor: (answer) => valueAt(answer, 'data.data'),
    },
    enabled: true,
  });
  const { setState } = usePageMetaDataActions(pageStateName);
  const publish = useEffectEvent(() => {
    if (data) setState({ data, isLoading, isFetching, error });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of the answer is told to the page
  useEffect(() => publish(), [data, isLoading, isFetching, error]);
  return null;
}
