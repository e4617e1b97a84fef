/*
 * Draws the bottom sheet where the shopper ticks the products of a bundle, picks their options and
 * buys them with one tap. The choices live in the bundle object that the caller passes in: the
 * sheet reads its items and hands changes back through choose and add. The state kept here is
 * whether the purchase succeeded, which disables the button and starts the timer that closes the
 * sheet.
 */
import { useFresh } from '@plovista/core/hooks/drawing';
import { isOn } from '@plovista/core/switches';
import { currencyHelper } from '@plovista/shopify/data/format/money';
import { CloseButton } from '@plovista/ui/buttons/CloseButton';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { StyledButton } from '../StyledButton';
import { BundleProduct } from './BundleProduct';
import { priceOfTicked } from './bundleItems';
import { rupeeText } from './rupeeText';
import { useBundleSettings } from './settings';
import type { useBundle } from './useBundle';

interface BundleSheetProps {
  /**
   * Held by the caller, so ticks and chosen options don't depend on the sheet's content staying
   * mounted.
   */
  bundle: ReturnType<typeof useBundle>;
  currency?: string;
  pictureSize: { width: number; height: number };
  onClose: () => void;
  onOpenProduct: (productId: string) => void;
}

/** Where the shopper picks which of the products to buy, and in which size. */
export function BundleSheet({ isOpen, ...props }: BundleSheetProps & { isOpen: boolean }) {
  const { modalTitle = 'Frequently Bought Together' } = useBundleSettings();
  return (
    <AppModal
      isVisible={isOpen}
      onClose={props.onClose}
      placement="bottom"
      label={modalTitle}
      cornerRadius={18}
    >
      <SheetContent {...props} title={modalTitle} />
    </AppModal>
  );
}

/** How long the shopper sees that the products are in the bag. */
const restingTime = 2000;

function SheetContent({
  bundle,
  currency,
  title,
  pictureSize,
  onClose,
  onOpenProduct,
}: BundleSheetProps & { title: string }) {
  const settings = useBundleSettings();
  const { items, isAdding, choose, add } = bundle;
  // Set only when add answers exactly true, so a purchase that failed or came in part leaves the
  // button ready for another tap.
  const [isDone, setIsDone] = useState(false);

  // The caller may pass a new onClose at each drawing. As an effect event it needs no place among
  // the dependencies, so a redraw doesn't start the wait over.
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (!isDone) return;
    const timer = setTimeout(close, restingTime);
    return () => clearTimeout(timer);
  }, [isDone]);

  const isAnyTicked = items.some(({ isTicked }) => isTicked);
  const total = priceOfTicked(items);
  // A configured title is followed by the price in the shop's format; the default one uses whole
  // rupees, so 3380 reads 'Buy this bundle for ₹ 3,380'.
  const buttonTitle = useFresh(() => {
    if (!isAnyTicked) return 'Choose products';
    const { modalButtonTitle } = settings;
    return modalButtonTitle
      ? `${modalButtonTitle} ${currencyHelper(total.toFixed(2), currency)}`
      : `Buy this bundle for ${rupeeText(total, currency)}`;
  });

  return (
    <View style={[styles.sheet, settings.modalContentContainerStyle]}>
      <CloseButton
        size={14}
        color={settings.modalCloseIconColor ?? 'black'}
        onPress={onClose}
        style={[styles.close, settings.modalCloseIconContainerStyle]}
      />
      <ScrollView style={styles.scroller}>
        {!isOn(settings.hideModalTitle) && (
          <ThemeText size="lg" fontFamily="bold" style={[styles.title, settings.modalTitleTextStyle]}>
            {title}
          </ThemeText>
        )}
        {items.map((item) => (
          <BundleProduct
            key={item.product.node.id}
            item={item}
            pictureSize={pictureSize}
            onChoose={choose}
            onOpen={(productId) => {
              // Closes before the page is asked for, so that the sheet isn't left open over it.
              onClose();
              onOpenProduct(productId);
            }}
          />
        ))}
        <StyledButton
          title={buttonTitle}
          onPress={async () => setIsDone((await add()) === true)}
          isBusy={isAdding}
          disabled={isDone}
          spinnerColor={settings.modalButtonLoadingColor ?? 'white'}
          style={[styles.button, settings.modalButtonStyle]}
          textStyle={settings.modalButtonTitleStyle}
        />
      </ScrollView>
    </View>
  );
}

/**
 * The sheet and its scroller shrink but don't grow: a short bundle takes only the height it needs,
 * a long one scrolls.
 */
const styles = StyleSheet.create({
  sheet: { flexShrink: 1 },
  scroller: { flexGrow: 0, flexShrink: 1 },
  close: { alignSelf: 'flex-end' },
  title: { paddingHorizontal: 16 },
  button: { minHeight: 45, margin: 16, borderRadius: 16 },
});
