/*
 * Shows the saved addresses as cards under a button that opens the form for a new one. The list
 * hook supplies the addresses, the default's id and the refetch; the cards get that refetch and
 * one shared set of actions, so a change made in a card can reload the whole list. Coming back to
 * the page reloads it as well, and grey boxes stand in while loading.
 */
import { useReloadOnFocus } from '@plovista/app/list/useReloadOnFocus';
import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { StatusLayout } from '@plovista/app/ui/StatusLayout';
import { useAddressActions } from '@plovista/shopify/hooks/address/useAddressActions';
import { useAddressList } from '@plovista/shopify/hooks/address/useAddressList';
import { Button } from '@plovista/ui/buttons/Button';
import { StyleSheet, View } from 'react-native';
import { StartText } from '../text/StartText';
import { SavedAddressCard } from './SavedAddressCard';

/** The customer's address book. */
export function AddressList({ onAction }: Pick<BlockViewProps, 'onAction'>) {
  // Data that is undefined counts as an error below, so a failed reload that leaves earlier data
  // in place does not.
  const { addressList, defaultAddressId, isFetching, data, refetch } = useAddressList();
  // Created once here and handed to each card, while the cards keep their own note of what is
  // running.
  const actions = useAddressActions();
  // The first load may be under way already.
  useReloadOnFocus(true, () => void refetch({ cancelRefetch: false }));
  // The default is found by comparing ids, so no card is marked when the default id matches none
  // of them. An empty list draws no cards, only the button and the heading.
  return (
    <View style={styles.list}>
      <Button
        title="Add New Address"
        isOutline
        color="#212121"
        onPress={() => void onAction?.({ action: 'OPEN_SHIPPING_ADDRESS_CREATE' })}
      />
      <StartText size="lg" fontFamily="medium" accessibilityRole="header">
        Saved Addresses
      </StartText>
      <StatusLayout
        loading={isFetching}
        loadingComponent={Skeleton}
        error={data === undefined}
        onErrorRetry={() => void refetch()}
        onAction={onAction}
        style={styles.cards}
      >
        {addressList.map((address) => (
          <SavedAddressCard
            key={address.id}
            address={address}
            defaultAddress={address.id === defaultAddressId}
            actions={actions}
            refetch={refetch}
            onAction={onAction}
          />
        ))}
      </StatusLayout>
    </View>
  );
}

/**
 * Grouped as one accessible element, so a screen reader announces the translated loading label
 * rather than four empty boxes.
 */
function Skeleton() {
  const translate = useTranslate();
  return (
    <View style={styles.cards} accessible role="progressbar" accessibilityLabel={translate('Loading')}>
      <View style={styles.box} />
      <View style={styles.box} />
      <View style={styles.box} />
      <View style={styles.box} />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { padding: 16, paddingBottom: 48, gap: 16 },
  cards: { gap: 12 },
  box: { height: 100, borderRadius: 8, backgroundColor: '#E9ECF3' },
});
