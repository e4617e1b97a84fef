import type { BlockViewProps } from '@plovista/app/types';
import { usePageStateApi } from '@plovista/core/state/pageState';
import { hasPieces } from '@plovista/shopify/data/cart/hasGoods';
import { sheetDelay } from '@plovista/ui/modal/sheetDelay';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { type CartProduct, useVisitInBag } from '../visitLine';
import { BookHomeVisitButton } from './BookHomeVisitButton';
import { StylistBottomImage } from './StylistBottomImage';
import { StylistFaq } from './StylistFaq';
import { StylistHowItWorks } from './StylistHowItWorks';
import { StylistIntro } from './StylistIntro';
import { StylistSocialProof } from './StylistSocialProof';

const { color, spacing } = HvnStyleTokens;

const openBooking = (page: ReturnType<typeof usePageStateApi>): void =>
  page.getState().setPageStateVar('showTravelingStylistModal', true);

/**
 * Presents the stylist who comes home, and leads to the sheet in which a visit is booked. For a pincode or a visit that
 * the page was opened with, the sheet opens by itself.
 */
export function TravelingStylist({
  attributes,
  currentAction,
}: BlockViewProps<{ cartProduct?: CartProduct }>) {
  const { bottom } = useSafeAreaInsets();
  const visit = useVisitInBag(attributes.cartProduct);
  const page = usePageStateApi();

  const searchedTxt: unknown = currentAction?.params?.searchedTxt;
  useEffect(() => {
    if (searchedTxt) openBooking(page);
  }, [page, searchedTxt]);

  // The bag's own sheet, from which the page was opened, may still be closing.
  const isEditing = visit !== undefined && Boolean(attributes.cartProduct?.attributes);
  useEffect(() => {
    if (!isEditing) return;
    const timer = setTimeout(() => openBooking(page), sheetDelay);
    return () => clearTimeout(timer);
  }, [page, isEditing]);

  return (
    <View style={styles.page}>
      <ScrollView bounces={false} nestedScrollEnabled keyboardShouldPersistTaps="handled">
        <StylistIntro />
        <StylistHowItWorks />
        <StylistSocialProof />
        <StylistBottomImage />
        <StylistFaq />
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: bottom || spacing.md }]}>
        <BookHomeVisitButton
          isInBag={visit !== undefined && hasPieces(visit)}
          onPress={() => openBooking(page)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.white },
  footer: { paddingTop: spacing.base, paddingHorizontal: spacing.md, backgroundColor: color.white },
});
