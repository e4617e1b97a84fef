import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { useEffect, useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import { storeText } from '../directory/storeDirectory';
import { useStayInView } from '../nearby/useStayInView';
import { TryAgain } from '../TryAgain';
import { DeliveryPincodeSearch } from './DeliveryPincodeSearch';
import type { DeliveredGarment } from './tatRequest';
import { usePincodeCheck } from './usePincodeCheck';

const { color, spacing } = HvnStyleTokens;

/** When the page's product arrives, whether a stylist comes, and where the nearest store is, for a pincode. */
export function ProductTat({ blockData, ...props }: BlockViewProps) {
  const garment: DeliveredGarment | undefined = readProduct(blockData)?.node;
  return garment ? <Check key={garment.id} garment={garment} {...props} /> : null;
}

type CheckProps = Pick<BlockViewProps, 'clientId' | 'onAction'> & { garment: DeliveredGarment };

function Check({ garment, clientId = '', onAction }: CheckProps) {
  const check = usePincodeCheck(garment);
  const { pincode, isAnswered, message, isUnpromised, hasVisits, stores, hasFailed } = check;
  const field = useRef<TextInput>(null);
  useStayInView(clientId, field);
  useEffect(() => {
    if (isAnswered) field.current?.blur();
  }, [isAnswered]);

  const open = (pageId: string) => {
    const params = { searchedTxt: pincode, isCurrentLocation: false };
    void onAction?.({ action: 'OPEN_INAPP_PAGE', pageId, params });
  };
  const nearest = stores?.[0] && storeText(stores[0], 'store_name');
  return (
    <View style={styles.block}>
      <HvnText face="medium" size="lg" accessibilityRole="header">
        Check Delivery Date
      </HvnText>
      <DeliveryPincodeSearch inputRef={field} check={check} />
      {hasFailed && <TryAgain onPress={() => check.search(pincode)} />}
      {!pincode && <HvnText color="lightText">Pincode Unlocks :</HvnText>}
      <Line icon="package">
        {message ?? (isUnpromised ? 'No delivery date for this pincode' : 'Delivery date')}
      </Line>
      <Line
        icon="home"
        link={hasVisits && 'VIEW SLOTS'}
        onPress={() => open('travelingStylistProductDetail')}
      >
        Home Visits
      </Line>
      <Line icon="map-pin" link={nearest && 'VIEW DETAILS'} onPress={() => open('OurStore')}>
        {stores?.length === 0
          ? 'Uh-oh! No nearby stores found.'
          : nearest
            ? `Nearest store : ${nearest}`
            : 'Nearest store '}
      </Line>
    </View>
  );
}

interface LineProps {
  icon: string;
  children: string;
  link?: string | false;
  onPress?: () => void;
}

const Line = ({ icon, children, link, onPress }: LineProps) => (
  <View style={styles.line}>
    <Icon name={icon} size={18} color={color.primaryBlack} />
    <HvnText accessibilityLiveRegion="polite" style={styles.text}>
      {children}
    </HvnText>
    {link ? (
      <GuardedTouchable onPress={onPress} hitSlop={hitArea(20)}>
        <HvnText face="medium" size="mini" style={styles.link}>
          {link}
        </HvnText>
      </GuardedTouchable>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  block: { gap: spacing.base, paddingVertical: spacing.lg, paddingHorizontal: spacing.md },
  line: { minHeight: 24, flexDirection: 'row', alignItems: 'center', gap: spacing.base },
  text: { flex: 1 },
  link: { textDecorationLine: 'underline' },
});
