import { useScreenFoot } from '@plovista/app/page/screenFoot';
import type { BlockViewProps } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import type { ActionRecord } from '@plovista/core/types';
import { within } from '@plovista/platform/within';
import { changeBag } from '@plovista/shopify/actions/cart/changeBag';
import { messageAction } from '@plovista/shopify/actions/showMessage';
import { isBack } from '@plovista/shopify/data/cart/shown/restocked';
import { useCart } from '@plovista/shopify/data/cart/shown/useCart';
import { watchTerms } from '@plovista/shopify/data/cart/shown/watchTerms';
import { readCartToPay } from '@plovista/shopify/data/cart/stored/keepCurrent';
import { somethingWentWrong } from '@plovista/shopify/data/format/failureText';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useMembership } from '../../membership/useMembership';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import { freeProductNudge, holdsMembership, isMembershipExcluded, offerVariants } from '../rules/offers';

const { color, spacing } = HvnStyleTokens;

interface CheckoutAttributes {
  plovistaAction?: ActionRecord;
}

/** The bag takes in what was changed last before it is paid. Meanwhile it is read, for another phone may have bought it. */
const pause = () => new Promise((resolve) => setTimeout(resolve, 500));

/** Milliseconds that a checkout waits for whether its customer may join. */
const patience = 6000;

/** The way to the checkout, above the tab bar, with a hint at the next free product. */
export function HvnCheckoutButton({ attributes, onAction }: BlockViewProps<CheckoutAttributes>) {
  const { lines, lineItems = [], totalQuantity = 0, isCheckoutButtonLoading } = useCart();
  const { isExcluded, isUnknown, refetch } = useMembership();
  const [isStarting, runAlone] = useSingleRun();
  const foot = useScreenFoot();

  const nudge = freeProductNudge(offerVariants(lineItems).length);
  const hasMembership = holdsMembership(lineItems);
  const isRefused = hasMembership && isExcluded;
  const hasNoPieces = lineItems.length > 0 && totalQuantity === 0;
  const linesBack = hasNoPieces ? lines.filter(isBack) : [];
  const canAddAgain = linesBack.length > 0;
  const isSoldOut = hasNoPieces && !canAddAgain;
  const isBusy = isStarting || isCheckoutButtonLoading === true;
  const count = `${totalQuantity} ${totalQuantity > 1 ? 'ITEMS' : 'ITEM'}`;
  const state = isSoldOut ? 'OUT OF STOCK' : canAddAgain ? 'BACK IN STOCK' : count;
  const next = canAddAgain ? 'ADD AGAIN' : 'PROCEED TO CHECKOUT';

  /** Whether the customer may buy a membership. The bag tells those who may not. */
  const mayJoin = async (): Promise<boolean> => {
    const { data } = (await within(patience, refetch())) ?? {};
    if (!data) await onAction?.(messageAction(somethingWentWrong));
    return Boolean(data) && !isMembershipExcluded(data?.customer?.metafields);
  };

  const addAgain = async () => {
    const lineItemsToUpdate = linesBack.map(({ id }) => ({ id, quantity: 1 }));
    const params = { lineItemsToUpdate, updateCartPageStateRequired: true };
    await changeBag({ action: 'MANAGE_CART', params }, { onAction });
  };

  const checkOut = async () => {
    const findNews = watchTerms();
    void readCartToPay();
    await pause();
    if (hasMembership && isUnknown && !(await mayJoin())) return;
    const news = findNews();
    if (news) {
      await onAction?.(messageAction(news));
      return;
    }
    try {
      if (attributes.plovistaAction) await onAction?.({ ...attributes.plovistaAction, onAction });
    } catch (error) {
      // The action has told the shopper.
      logError('The checkout did not start', error);
    }
  };
  return (
    <View {...foot} style={styles.place}>
      {nudge && (
        <View style={styles.band}>
          <View style={styles.nudge}>
            <HvnText color="green" size="small" style={styles.centred}>
              {nudge}
            </HvnText>
          </View>
        </View>
      )}
      <GuardedTouchable
        onPress={() => void runAlone(canAddAgain ? addAgain : checkOut)}
        childDisable={isRefused || isSoldOut || isBusy}
        aria-label={`${state}, ${next}`}
        aria-busy={isBusy}
        style={[styles.button, isSoldOut && styles.soldOut]}
      >
        {isBusy ? (
          <ActivityIndicator color={color.white} style={styles.spinner} />
        ) : (
          <>
            <HvnText color="white" size="small">
              {state}
            </HvnText>
            <HvnText color="white" size="semi" face="medium">
              {next}
            </HvnText>
          </>
        )}
      </GuardedTouchable>
    </View>
  );
}

const styles = StyleSheet.create({
  // On top of the tab bar, with which it shares the foot of the page.
  place: { position: 'absolute', start: 0, end: 0, bottom: '100%' },
  band: { padding: spacing.small, backgroundColor: color.white },
  nudge: {
    padding: spacing.small,
    borderRadius: spacing.small,
    backgroundColor: 'rgba(136, 255, 112, 0.12)',
  },
  centred: { textAlign: 'center' },
  button: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.md,
    backgroundColor: color.primaryBlack,
  },
  soldOut: { backgroundColor: '#a6a6a6' },
  spinner: { flex: 1 },
});
