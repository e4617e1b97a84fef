import { valueAt } from '@plovista/core/dataSources/values';

/** Which kind of page the shop wants for a collection, such as "sale", by the data of that page. */
export const collectionTemplate = (pageData: unknown): unknown =>
  valueAt(pageData, 'collection.plovista_collection_template.value');
