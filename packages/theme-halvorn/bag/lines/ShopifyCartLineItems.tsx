import type { BlockViewProps } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';
import { useCart } from '@plovista/shopify/data/cart/shown/useCart';
import { numericId } from '@plovista/shopify/data/format/shopifyId';
import { useShopifyUser } from '@plovista/shopify/hooks/account/useCurrentUser';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { findTat, getCartProductsTat, type TatDetail } from '../../stores/delivery/getCartProductsTat';
import { type DeliveredGarment, tatRequestItem } from '../../stores/delivery/tatRequest';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { readPincode } from '../../ui/PincodeField';
import { BagNotice } from '../BagNotice';
import { isSpecialCartLine } from '../rules/offers';

type BagLines = ReturnType<typeof useCart>['lines'];

/** When the garments of the bag arrive. An answer that fails leaves the last one in force. */
function useEstimates(lines: BagLines): TatDetail[] | undefined {
  const [details, setDetails] = useState<TatDetail[]>();
  const zip = (useShopifyUser()?.defaultAddress as { zip?: string } | undefined)?.zip;
  const ask = useEffectEvent(async (isCurrent: () => boolean) => {
    const garments = lines
      .filter(({ merchandise }) => !isSpecialCartLine(merchandise))
      .map(({ merchandise }) => tatRequestItem(merchandise.product as DeliveredGarment));
    if (garments.length === 0) return;
    const pincode = (await simpleLocalStore.get('deliveryPincode')) || readPincode(zip) || zip || '';
    const { data } = await getCartProductsTat(garments, String(pincode));
    if (isCurrent() && data?.success === true && data.tatDetails?.length) setDetails(data.tatDetails);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked again for each new list
  useEffect(() => {
    let isCurrent = true;
    ask(() => isCurrent).catch((error) => logError('get cart products tat error', error));
    return () => {
      isCurrent = false;
    };
  }, [lines]);
  return details;
}

/** What is wrong with the bag as a whole, and its lines, each with what is known of its delivery. */
export function ShopifyCartLineItems({ BlockItem, BlocksView, onAction }: BlockViewProps) {
  const { lines, cartErrorMessages } = useCart();
  const details = useEstimates(lines);
  return (
    <View>
      {cartErrorMessages.length > 0 && (
        <View style={styles.notices}>
          {cartErrorMessages.map(({ messageId, errorMessage }) => (
            <BagNotice key={`${messageId} ${errorMessage}`} text={errorMessage} />
          ))}
        </View>
      )}
      {lines.map((line, index) => {
        const clientId = `cart-line-items-item-${index}`;
        const deliveryData = findTat(details, numericId(line.merchandise.product.id)) ?? null;
        return (
          <BlockItem
            key={line.id}
            block={{
              name: 'shopify/cart-line-item',
              clientId,
              attributes: { __experimentalDisableListItemParser: true, deliveryData },
            }}
            clientId={clientId}
            blocksViewItemIndex={index}
            BlocksView={BlocksView}
            onAction={onAction}
            blockData={line}
          />
        );
      })}
    </View>
  );
}

const { spacing } = HvnStyleTokens;

const styles = StyleSheet.create({ notices: { gap: spacing.small, padding: spacing.md } });
