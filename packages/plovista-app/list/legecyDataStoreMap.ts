import type { DataSourceRecord, UnknownRecord } from '@plovista/core/types';

interface ListAttributes {
  contextStateKey?: string;
  contextValues?: unknown;
  dataSource?: DataSourceRecord;
}

/** A page state that is handed to a list, with the values that other blocks have set in `state`. */
export interface GivenPageState extends UnknownRecord {
  state?: UnknownRecord;
}

/** Finds the data source of a list block. Older page descriptions keep it in other attributes. */
export function legecyDataStoreMap({
  attributes = {},
  pageState,
}: {
  attributes?: UnknownRecord;
  pageState?: GivenPageState;
}): DataSourceRecord | undefined {
  const listAttributes = attributes.listAttributes as ListAttributes | undefined;
  const key = listAttributes?.contextStateKey;
  if (pageState && key && pageState.state?.[key]) {
    return {
      responseType: 'replace',
      source: 'inline',
      attributes: { items: pageState, mapping: listAttributes.contextValues },
    };
  }
  if (attributes.dataSource) return attributes.dataSource as DataSourceRecord;
  if (listAttributes?.dataSource) return listAttributes.dataSource;
  if (attributes.dataSourceURL) {
    return {
      source: 'uri',
      attributes: { url: attributes.dataSourceURL, mapping: attributes.dataSourceMap },
    };
  }
  return undefined;
}
