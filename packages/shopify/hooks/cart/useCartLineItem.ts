import type { ImageRecord } from '../../data/catalogue/productRecord';

interface OlderLine {
  node: { title?: string; variant?: { image?: ImageRecord | null } | null };
}

/** What a line of the older checkout is called, and its picture. */
export const useCartLineItem = ({ lineItem }: { lineItem: OlderLine }) => ({
  title: lineItem.node.title,
  imageUrl: lineItem.node.variant?.image?.url,
});
