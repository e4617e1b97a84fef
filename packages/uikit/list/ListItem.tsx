import { useFollowing } from '@plovista/core/state/useFollowing';
import { StyleSheet, View } from 'react-native';
import { Badge } from '../badge/Badge';
import { Button } from '../button/Button';
import { ListImage } from '../images/AppImage';
import { Stepper } from '../stepper/Stepper';
import { PlovistaText } from '../text/PlovistaText';
import { AppTouchable } from '../touchable/AppTouchable';

export interface ListItemProps {
  uri?: string;
  title: string;
  regularPrice?: string;
  /** Struck through; it shows only beside a `saleBadge`. */
  salePrice?: string;
  saleBadge?: string;
  outOfStock?: boolean;
  attribute?: { label: string }[];
  quatity?: number;
  quantityLoading?: boolean;
  onQuantityChange?: (quantity: number) => void;
  onPress?: () => void;
  saved?: boolean;
  onSaved?: (isSaved: boolean) => void;
  clientId?: string;
  staticTexts?: {
    addToWishlistText?: string;
    addedToWishlistText?: string;
    groceryButtonText?: string;
    groceryButtonLoadingText?: string;
  };
}

/** A product in a list, which goes into the bag from there. */
export function ListItem(props: ListItemProps) {
  const { uri, title, saleBadge, outOfStock = false, onPress, clientId } = props;
  return (
    <View style={styles.line}>
      {/* The controls stand beside what is pressed, so that screen readers reach them. */}
      <AppTouchable clientId={clientId} accessibilityLabel={title} onPress={onPress} style={styles.product}>
        <View>
          <ListImage uri={uri} />
          <Badge text={saleBadge} status="success" style={styles.saleBadge} />
          <Badge text={outOfStock && 'Out of Stock'} status="danger" full style={styles.stockBadge} />
        </View>
        <Facts {...props} />
      </AppTouchable>
      <View style={styles.action}>{outOfStock ? <SaveButton {...props} /> : <Quantity {...props} />}</View>
    </View>
  );
}

function Facts({ title, regularPrice, salePrice, saleBadge, attribute = [] }: ListItemProps) {
  return (
    <View style={styles.facts}>
      <PlovistaText status="dark">{title}</PlovistaText>
      <View style={styles.prices}>
        <PlovistaText category="h1Heading">{regularPrice}</PlovistaText>
        {saleBadge ? (
          <PlovistaText category="h1SubHeading" status="success" style={styles.struck}>
            {salePrice}
          </PlovistaText>
        ) : null}
      </View>
      <View style={styles.attributes}>
        {attribute.map(({ label }) => (
          <Badge key={label} text={label} status="demiDark" />
        ))}
      </View>
    </View>
  );
}

function SaveButton({ saved = false, onSaved, staticTexts = {} }: ListItemProps) {
  const [isSaved, setIsSaved] = useFollowing(saved);
  const press = () => {
    setIsSaved(!isSaved);
    onSaved?.(!isSaved);
  };
  return (
    <Button small outline status={isSaved ? 'light' : 'grey'} onPress={press}>
      {isSaved ? staticTexts.addedToWishlistText : staticTexts.addToWishlistText}
    </Button>
  );
}

const Quantity = ({ quatity, quantityLoading, onQuantityChange, staticTexts = {} }: ListItemProps) => (
  <Stepper
    count={quatity}
    adding={quantityLoading}
    onChange={onQuantityChange}
    buttonText={staticTexts.groceryButtonText}
    buttonLoadingText={staticTexts.groceryButtonLoadingText}
  />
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
  action: { maxWidth: 115 },
});
