import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { useFilter } from '@plovista/core/hooks/drawing';
import type { ActionRecord } from '@plovista/core/types';
import { Button } from '@plovista/ui/base/button/Button';
import { AppImage } from '@plovista/ui/base/images/AppImage';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { PressFrame } from '@plovista/ui/touchable/PressFrame';
import type { ComponentProps } from 'react';
import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useCartProduct } from '../../cart/useCartProduct';
import { Stepper } from '../../stepper/Stepper';
import { toOlderLine } from './olderLine';

interface CartCardStyles {
  container?: StyleProp<ViewStyle>;
  image?: StyleProp<ImageStyle>;
  cardContent?: StyleProp<ViewStyle>;
  title?: StyleProp<TextStyle>;
  metaContainer?: StyleProp<ViewStyle>;
  metaItem?: StyleProp<ViewStyle>;
  metaIcon?: StyleProp<TextStyle>;
  variationText?: StyleProp<TextStyle>;
  priceDataContainer?: StyleProp<ViewStyle>;
  salePriceText?: StyleProp<TextStyle>;
  stepper?: ComponentProps<typeof Stepper>['__plovistaCustomStyles'];
  removeButton?: StyleProp<ViewStyle>;
  removeButtonIcon?: StyleProp<TextStyle>;
}

/** What a card shows of a line. */
interface Line {
  title?: string;
  salePrice?: string;
  regularPrice?: string;
  onSale?: boolean;
  isFreeGift?: boolean;
  /** One title a line. */
  discountTitle?: string | null;
}

/** What the shopper can do to it. */
interface Changes {
  /** 0 for what has sold out. */
  quantity: number;
  quantityLoading: boolean;
  removeLoading: boolean;
  canUpdateQuantity: boolean;
  isBack: boolean;
  canRemoveItem: boolean;
  onQuantityChange: (quantity: number) => unknown;
  onRemoveItem: () => unknown;
}

interface CartCardAttributes extends Line {
  featureImg?: string;
  specialText?: string;
  /** The quantity. */
  count?: number;
  variation?: string;
  /** One more note. */
  aditionalInfo?: string;
  min_value?: number;
  max_value?: number;
  step?: number | string;
  plovistaAction?: ActionRecord;
  __plovistaCustomStyles?: CartCardStyles;
}

type CartCardProps = BlockViewProps<CartCardAttributes>;

/** A line of a bag. Without one in the page's data, the card shows what its attributes tell. */
export function CartCard(props: CartCardProps) {
  const blockData = toOlderLine(props.blockData);
  return blockData ? (
    <LineCard {...props} blockData={blockData} />
  ) : (
    <CardView {...props} line={props.attributes} />
  );
}

function LineCard(props: CartCardProps) {
  const state = useCartProduct(props);
  // A gift may never have had another price than that of its variant.
  const regularPrice = state.isFreeGift ? state.lineItemRegularPriceWithCurrency : state.regularPrice;
  return <CardView {...props} line={{ ...state, regularPrice }} changes={state} />;
}

interface CardViewProps extends CartCardProps {
  line: Line;
  changes?: Changes;
}

function CardView({ line, changes, ...props }: CardViewProps) {
  const { attributes, clientId, onAction, onPress } = props;
  const {
    __plovistaCustomStyles: custom = {},
    featureImg,
    specialText,
    variation,
    aditionalInfo,
  } = attributes;
  const { color } = usePvThemeState();
  return (
    <View testID={clientId} style={[styles.card, { borderColor: color.light }, custom.container]}>
      <View style={styles.row}>
        <PressFrame attributes={attributes} onAction={onAction} onPress={onPress} label={line.title}>
          <AppImage uri={featureImg} accessible={false} style={[styles.image, custom.image]} />
        </PressFrame>
        <View style={[styles.content, custom.cardContent]}>
          <PlovistaText status="demiDark" numberOfLines={2} style={custom.title}>
            {line.title}
          </PlovistaText>
          <View style={custom.metaContainer}>
            {[variation, aditionalInfo, line.discountTitle].map((note, index) => (
              <Note key={index} custom={custom}>
                {note}
              </Note>
            ))}
          </View>
        </View>
        {changes?.quantity !== 0 && <Prices line={line} custom={custom} />}
      </View>
      {specialText ? <SpecialText {...props} /> : null}
      {changes && <Controls attributes={attributes} title={line.title} changes={changes} />}
    </View>
  );
}

interface PartProps {
  line: Line;
  custom: CartCardStyles;
}

function Note({ children, custom }: Pick<PartProps, 'custom'> & { children?: string | null }) {
  const { color, font } = usePvThemeState();
  if (!children) return null;
  return (
    <View style={[styles.note, custom.metaItem]}>
      <Icon name="tag" size={font.size.mini} color={color.grey} style={custom.metaIcon} />
      <PlovistaText category="highlighter2" status="demiDark" style={[styles.noteText, custom.variationText]}>
        {children}
      </PlovistaText>
    </View>
  );
}

const Prices = ({ line: { salePrice, regularPrice, onSale, isFreeGift }, custom }: PartProps) => (
  <View style={[styles.prices, custom.priceDataContainer]}>
    <PlovistaText category="h1Heading" status={isFreeGift ? 'danger' : 'dark'} style={custom.salePriceText}>
      {isFreeGift ? 'Free' : salePrice}
    </PlovistaText>
    {isFreeGift || onSale ? (
      <PlovistaText category="highlighter1" status={isFreeGift ? 'danger' : 'dark'} style={styles.struck}>
        {regularPrice}
      </PlovistaText>
    ) : null}
  </View>
);

const Nothing = () => null;

/** A plug-in can bring a view in its place. */
function SpecialText(props: CartCardProps) {
  const Given = useFilter('plovista-cart-product-card-review-special-text', Nothing);
  if (Given !== Nothing) return <Given {...props} />;
  return (
    <View style={styles.special}>
      <Icon name="tag" size={12} color="#4B5563" />
      <PlovistaText category="smallButtonText" fontColor="#4B5563" style={styles.noteText}>
        {props.attributes.specialText}
      </PlovistaText>
    </View>
  );
}

interface ControlsProps extends Pick<CartCardProps, 'attributes'> {
  title?: string;
  changes: Changes;
}

function Controls({ attributes, title = '', changes }: ControlsProps) {
  const { count, min_value, max_value, step, __plovistaCustomStyles: custom = {} } = attributes;
  const { color } = usePvThemeState();
  const translate = useTranslate();
  return (
    <View style={styles.controls}>
      {changes.quantity === 0 && !changes.isBack ? (
        <PlovistaText status="danger">Out of Stock</PlovistaText>
      ) : changes.canUpdateQuantity ? (
        <Stepper
          count={changes.isBack ? 0 : count}
          addToCart={() => void changes.onQuantityChange(1)}
          minValue={min_value}
          maxValue={max_value}
          step={step}
          adding={changes.quantityLoading}
          onChange={(quantity) => void changes.onQuantityChange(quantity)}
          themeColor={custom.stepper ? undefined : color.demiDark}
          __plovistaCustomStyles={custom.stepper}
        />
      ) : (
        <View />
      )}
      {changes.canRemoveItem && (
        <Button
          small
          outline
          status="demiDark"
          accessibilityLabel={`${translate('Remove')} ${translate(title)}`}
          loading={changes.removeLoading}
          onPress={() => void changes.onRemoveItem()}
          wholeContainerStyle={custom.removeButton}
        >
          <Icon name="trash-2" size={19} color={color.demiDark} style={custom.removeButtonIcon} />
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, padding: 12, borderBottomWidth: 1, backgroundColor: '#FFFFFF' },
  row: { flexDirection: 'row', gap: 12 },
  image: { width: 100, height: 100, borderRadius: 4 },
  content: { flex: 1, gap: 4 },
  note: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  noteText: { flexShrink: 1 },
  prices: { alignItems: 'flex-end' },
  struck: { textDecorationLine: 'line-through' },
  special: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    padding: 6,
    borderRadius: 4,
    backgroundColor: '#F3F4F6',
  },
  controls: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
