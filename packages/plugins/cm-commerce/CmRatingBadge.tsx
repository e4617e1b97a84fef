import { getExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import { serviceUrl } from '@plovista/platform/endpoints';
import { http } from '@plovista/platform/http';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { numericId } from '@plovista/shopify/data/format/shopifyId';
import { Badge } from '@plovista/ui/rows/Badge';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';

interface CmRatingBadgeProps {
  /** Of a product's page or of a card. */
  attributes: { id?: string; blockItem?: unknown };
  /** "product-data" on the page of a product. */
  from?: string;
}

/** To the next whole star; 0 for a product that nobody has rated. */
async function loadStars(productId: string): Promise<number> {
  const query = new URLSearchParams({ user: getExtensionConfig('cm-commerce', 'shop', ''), productId });
  const url = `${serviceUrl('reviews')}/widget/productReview/stats?${query}`;
  const { data } = await http.get<{ reviewAverage?: unknown } | undefined>(url, { timeout: 20_000 });
  return Math.round(Number(data?.reviewAverage)) || 0;
}

/** How many stars others give a product. */
export function CmRatingBadge({ attributes, from }: CmRatingBadgeProps) {
  const productId = numericId(attributes.id ?? readProduct(attributes.blockItem)?.node.id ?? '');
  const { data: stars } = useQuery({
    queryKey: ['cm-commerce-rating', productId],
    queryFn: () => loadStars(productId),
    enabled: productId !== '',
  });
  return <Badge text={stars} iconName="star" style={from !== 'product-data' && styles.onCard} />;
}

const styles = StyleSheet.create({ onCard: { marginRight: 4, marginTop: 4, opacity: 0.8 } });
