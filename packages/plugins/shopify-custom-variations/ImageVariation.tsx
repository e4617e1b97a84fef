/*
 * Shows a row of products whose ids arrive as JSON text in a block attribute. The text is parsed,
 * the products are loaded by id, sold-out ones are dropped if the setting asks for it, and
 * ScrollBlocks draws the rest.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { useExtensionAsBoolean } from '@plovista/core/plugins/extensionSettings';
import { useProducts } from '@plovista/shopify/hooks/lists/useProducts';
import { BlockCard } from '@plovista/ui/rows/BlockCard';
import { useMemo } from 'react';
import { ScrollBlocks } from './ScrollBlocks';

/**
 * Empty text gives an empty list without a log entry. Broken JSON and valid JSON that is no array,
 * such as {"a":1}, both reach the log below.
 */
function readIds(text: string | undefined): string[] {
  if (!text) return [];
  try {
    const ids: unknown = JSON.parse(text);
    if (Array.isArray(ids)) return ids;
  } catch {
    // No list either.
  }
  logError(`The colours of a product are no list: ${text}`);
  return [];
}

interface ImageVariationAttributes {
  title?: string;
  /** The ids of the products, as JSON. */
  productIds?: string;
}

/** The colours of a garment, that of the page among them. */
export function ImageVariation({ attributes, onAction }: BlockViewProps<ImageVariationAttributes>) {
  const { title, productIds: text } = attributes;
  // Memoised so that the array stays the same one until the text changes.
  const productIds = useMemo(() => readIds(text), [text]);
  const { productList = [] } = useProducts({ query: { productIds } });
  const hidesSoldOut = useExtensionAsBoolean('shopify-custom-variations', 'hide_out_of_stock');
  const products = productList.filter(({ node }) => !hidesSoldOut || node.availableForSale);
  // Also covers the time before the products arrive, so no titled card stands empty.
  if (products.length === 0) return null;
  return (
    <BlockCard attributes={{ title }}>
      <ScrollBlocks attributes={{ products }} onAction={onAction} />
    </BlockCard>
  );
}
