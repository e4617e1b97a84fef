import { dataSourceConfig, dataStore } from '../registries/dataSources';
import type { DataSourceClass } from '../types';
import { LocalJSON } from './LocalJSON';
import { LocalStorage } from './LocalStorage';
import { PlovistaFilterDataSource } from './PlovistaFilterDataSource';

/** The classes that configurations from the backend may name. */
const classes: Record<string, DataSourceClass> = { LocalJSON, LocalStorage };

export function registerDataSources(): void {
  for (const [name, dataSourceClass] of Object.entries(classes)) {
    dataStore.registerDataSourceClass(name, dataSourceClass);
  }
}

/** The source "plovista-filter-source" is there without a configuration from the backend. */
export function registerFilterDataSource(): void {
  dataStore.registerDataSourceClass('PlovistaFilterDataSource', PlovistaFilterDataSource);
  dataSourceConfig.registerDataSource('plovista-filter-source', {
    source: 'PlovistaFilterDataSource',
    config: {},
  });
}
