import type { BlockViewProps } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { useEffect } from 'react';
import { CollectionTexts } from '../CollectionTexts';
import type { GridHeaderTexts } from '../grid/GridHeader';
import { useGridProducts } from '../grid/useGridProducts';
import { collectionOf } from '../pageCollection';
import { useStoreCollection } from './storeCollection';

/** A collection's title, how many items its list holds, and what the shop says of it. */
export function CollectionHeader({
  attributes,
  blockData,
}: BlockViewProps<GridHeaderTexts & { isSearch?: boolean }>) {
  const { totalCount } = useGridProducts(attributes.isSearch === true);
  const { collection, error } = useStoreCollection(collectionOf(blockData).handle);
  useEffect(() => {
    if (error) logError('The web shop did not tell of the collection', error);
  }, [error]);

  if (!collection || !totalCount) return null;
  return (
    <CollectionTexts
      title={attributes.title ?? collection.title}
      subTitle={attributes.subTitle ?? `${totalCount} items`}
      description={attributes.description ?? collection.description}
      face="medium"
      size="semiLg"
    />
  );
}
