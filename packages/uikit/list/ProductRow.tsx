import { ListImage } from '@plovista/ui/base/images/AppImage';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { AppTouchable } from '@plovista/ui/base/touchable/AppTouchable';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Badge } from '../badge/Badge';

interface ProductRowProps {
  clientId?: string;
  uri?: string;
  title?: string;
  price?: string;
  /** Shown struck through. */
  earlierPrice?: string;
  description?: string;
  attribute?: { label: string }[];
  saleBadge?: string;
  outOfStock?: boolean;
  onPress?: () => void;
  /** What can be done with the product from here. */
  children?: ReactNode;
}

/** A product in a list: its picture, what there is to say of it, and what can be done. */
export const ProductRow = ({
  clientId,
  uri,
  title,
  saleBadge,
  outOfStock = false,
  onPress,
  children,
  ...facts
}: ProductRowProps) => (
  <View style={styles.line}>
    {/* The controls stand beside what is pressed, so that screen readers reach them. */}
    <AppTouchable clientId={clientId} accessibilityLabel={title} onPress={onPress} style={styles.product}>
      <View>
        <ListImage uri={uri} />
        <Badge text={saleBadge} status="success" style={styles.saleBadge} />
        <Badge text={outOfStock && 'Out of Stock'} status="danger" full style={styles.stockBadge} />
      </View>
      <Facts title={title} {...facts} />
    </AppTouchable>
    <View style={styles.action}>{children}</View>
  </View>
);

type FactsProps = Pick<ProductRowProps, 'title' | 'price' | 'earlierPrice' | 'description' | 'attribute'>;

const Facts = ({ title, price, earlierPrice, description, attribute = [] }: FactsProps) => (
  <View style={styles.facts}>
    <PlovistaText status="dark">{title}</PlovistaText>
    <View style={styles.prices}>
      <PlovistaText category="h1Heading">{price}</PlovistaText>
      {earlierPrice ? (
        <PlovistaText category="h1SubHeading" status="success" style={styles.struck}>
          {earlierPrice}
        </PlovistaText>
      ) : null}
    </View>
    {description ? (
      <PlovistaText category="highlighter2" status="demiDark" numberOfLines={1}>
        {description}
      </PlovistaText>
    ) : null}
    <View style={styles.attributes}>
      {attribute.map(({ label }) => (
        <Badge key={label} text={label} status="demiDark" />
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, backgroundColor: '#FFFFFF' },
  product: { flex: 1, flexDirection: 'row', gap: 12 },
  saleBadge: { position: 'absolute', top: 0, start: 0, opacity: 0.8 },
  stockBadge: { position: 'absolute', bottom: 0, start: 0, end: 0, opacity: 0.8 },
  facts: { flex: 1, gap: 4 },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 6 },
  struck: { textDecorationLine: 'line-through' },
  attributes: { flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
  action: { maxWidth: 115, gap: 8 },
});
