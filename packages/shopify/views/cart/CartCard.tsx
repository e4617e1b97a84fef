import { createStyleSheet, useStyles } from '@plovista/app/theme/styleSheet';
import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { useFilter } from '@plovista/core/hooks/drawing';
import { useExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import { StepperButton } from '@plovista/ui/buttons/StepperButton';
import { TextNotice } from '@plovista/ui/content/TextNotice';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import type { ComponentType } from 'react';
import { ActivityIndicator, useWindowDimensions, View } from 'react-native';
import { type CartLineItemState, useCartProduct } from '../../hooks/cart/useCartProduct';
import { CartPicture } from './CartPicture';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** Stands below the title of a line in the bag. */
    'plovista-cart-product-card-review-special-text': (View: LineNote) => LineNote;
  }
}

type LineNote = ComponentType<BlockViewProps>;

interface PartProps {
  line: CartLineItemState;
  clientId: string;
}

const Nothing = () => null;

/** A line of the bag: what it is, what it costs and saves, and how many of it the shopper wants. */
export function CartCard(props: BlockViewProps) {
  const { clientId = '' } = props;
  const { styles, theme } = useStyles(styleSheet);
  const translate = useTranslate();
  const { width } = useWindowDimensions();
  const line = useCartProduct(props);
  const UnderTitle = useFilter('plovista-cart-product-card-review-special-text', Nothing);
  return (
    <View testID={clientId} style={[styles.card, { width }]}>
      <View style={styles.product}>
        <CartPicture line={line} testId={`${clientId}-image`} />
        <View style={styles.content}>
          <View style={styles.row}>
            <ThemeText
              size="md"
              fontFamily="medium"
              color={theme.colors.text}
              numberOfLines={2}
              testId={`${clientId}-title`}
              style={styles.title}
            >
              {line.title}
            </ThemeText>
            {line.canRemoveItem && <RemoveButton line={line} clientId={clientId} />}
          </View>
          <UnderTitle {...props} />
          <View style={styles.row}>
            {line.variationText ? (
              <ThemeText
                fontFamily="medium"
                color={theme.colors.lightText}
                numberOfLines={2}
                testId={`${clientId}-variation`}
                style={styles.variation}
              >
                {line.variationText}
              </ThemeText>
            ) : (
              <View />
            )}
            {line.quantity > 0 && <Prices line={line} clientId={clientId} />}
          </View>
          <CustomAttributes line={line} />
          <View style={styles.row}>
            <Quantity line={line} clientId={clientId} />
            {line.hasSavings && (
              <ThemeText size="sm" color={theme.colors.accent} testId={`${clientId}-price-saved`}>
                {`${line.itemSavingsWithCurrency} ${translate('Saved')}`}
              </ThemeText>
            )}
          </View>
        </View>
      </View>
      {line.lineItemErrorMessages.map(({ messageId, errorMessage }) => (
        <TextNotice key={`${messageId} ${errorMessage}`} attributes={{ message: errorMessage }} />
      ))}
    </View>
  );
}

function RemoveButton({ line, clientId }: PartProps) {
  const { styles, theme } = useStyles(styleSheet);
  const translate = useTranslate();
  const { title, removeLoading, onRemoveItem } = line;
  return (
    <AppTouchable
      testID={`${clientId}-remove`}
      accessibilityLabel={`${translate('Remove')} ${translate(title)}`}
      aria-busy={removeLoading}
      disabled={removeLoading}
      onPress={() => void onRemoveItem()}
      hitSlop={hitArea(28, 28)}
      style={({ pressed }) => [styles.remove, pressed && styles.pressed]}
    >
      {removeLoading ? (
        <ActivityIndicator size={16} color={theme.colors.lightText} />
      ) : (
        <Icon name="trash-2" size={16} color={theme.colors.lightText} />
      )}
    </AppTouchable>
  );
}

function Prices({ line, clientId }: PartProps) {
  const { styles, theme } = useStyles(styleSheet);
  const { text } = theme.colors;
  return (
    <View testID={`${clientId}-price`} style={styles.prices}>
      {(line.onSale || line.hasDiscount) && (
        <ThemeText size="sm" color={text} testId={`${clientId}-price-regular`} style={styles.struck}>
          {line.lineItemRegularPriceWithCurrency || line.variantLineItemRegularPriceWithCurrency}
        </ThemeText>
      )}
      <ThemeText fontFamily="medium" color={text} testId={`${clientId}-price-sale`}>
        {line.lineItemSubTotalPriceWithCurrency}
      </ThemeText>
    </View>
  );
}

/** What the shopper had made to order. Keys with a leading "_" are the shop's own notes. */
function CustomAttributes({ line }: Pick<PartProps, 'line'>) {
  const { theme } = useStyles();
  const isShown = Boolean(useExtensionConfig('shopify', 'show_custom_attributes_in_cart', false));
  if (!isShown) return null;
  return line.customAttributes
    .filter(({ key }) => !key.startsWith('_'))
    .map(({ key, value }) => (
      <ThemeText key={key} size="sm" color={theme.colors.text}>
        {`${key}: ${value ?? ''}`}
      </ThemeText>
    ));
}

function Quantity({ line, clientId }: PartProps) {
  const { styles, theme } = useStyles(styleSheet);
  if (line.quantity === 0 && !line.isBack)
    return <ThemeText color={theme.colors.error}>Out of Stock</ThemeText>;
  if (!line.canUpdateQuantity) return <View />;
  return (
    <StepperButton
      testId={clientId}
      // What is back is added anew.
      groceryMode={line.isBack}
      onAddToCart={() => void line.onQuantityChange(1)}
      quantity={line.quantity}
      max={line.maxQuantity}
      maxReached={line.isMaxQuantityReached}
      increaseQuantity={(by) => void line.increaseQuantity(by)}
      decreaseQuantity={(by) => void line.decreaseQuantity(by)}
      // A line on its way out takes no other quantity.
      isLoading={line.quantityLoading || line.removeLoading}
      textColor={theme.colors.text}
      containerStyle={styles.stepper}
    />
  );
}

const styleSheet = createStyleSheet(({ colors }) => ({
  card: {
    backgroundColor: colors.background,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator,
  },
  product: { flexDirection: 'row' },
  content: { flex: 1, justifyContent: 'space-between', gap: 8, padding: 12 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  title: { flexShrink: 1 },
  remove: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: colors.lightBackground,
  },
  pressed: { opacity: 0.6 },
  variation: {
    flexShrink: 1,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: colors.lightBackground,
  },
  prices: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'flex-end',
    columnGap: 6,
    maxWidth: '65%',
  },
  struck: { textDecorationLine: 'line-through' },
  stepper: { borderRadius: 2, borderColor: colors.separator },
}));
