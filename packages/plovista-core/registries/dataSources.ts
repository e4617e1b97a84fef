import type { DataSourceClass, DataSourceConfig } from '../types';
import { type Registration, readRegistry, writeEntry } from './registry';

export interface DataSourceCatalogueEntry {
  _id: string;
  name: string;
  icon?: unknown;
  factoryClass?: unknown;
}

declare module '../hooks/points' {
  interface Filters {
    'plovista-data-sources': Registration<DataSourceCatalogueEntry>;
    'plovista-data-sources-config': Registration<DataSourceConfig>;
    'plovista-data-source-classes': Registration<DataSourceClass>;
  }
}

const catalogue = 'plovista-data-sources';
const configurations = 'plovista-data-sources-config';
export const dataSourceClassesHook = 'plovista-data-source-classes';

/** The catalogue of sources to choose from, and the classes that configurations name. */
export const dataStore = {
  registerDataSource({ _id, name, icon, factoryClass }: DataSourceCatalogueEntry): void {
    writeEntry(catalogue, 'data-source', _id, { _id, name, icon, factoryClass });
  },

  getAllDataSources: () => readRegistry(catalogue),

  registerDataSourceClass(name: string, dataSourceClass: DataSourceClass): void {
    writeEntry(dataSourceClassesHook, 'register-data-sources', name, dataSourceClass);
  },
};

/** What each source id stands for, besides the remote configuration's own. */
export const dataSourceConfig = {
  registerDataSource(sourceId: string, config: DataSourceConfig): void {
    writeEntry(configurations, 'data-source', sourceId, config);
  },

  getAllDataSources: () => readRegistry(configurations),
};
