/*
 * Offers SezzleWidget as a page block on a white background. SezzleBlock passes on the price and
 * merchant from the block's attributes and fixes the logo theme.
 */
import type { BlockViewProps } from '@plovista/app/types';
import type { PluginRecord } from '@plovista/core/types';
import { StyleSheet, View } from 'react-native';
import { SezzleWidget, type SezzleWidgetProps } from './SezzleWidget';

type Price = Pick<SezzleWidgetProps, 'totalPrice' | 'merchant_uuid'>;

function SezzleBlock({ attributes }: BlockViewProps<Price>) {
  const { totalPrice, merchant_uuid } = attributes;
  return (
    <View style={styles.container}>
      <SezzleWidget totalPrice={totalPrice} merchant_uuid={merchant_uuid} logoTheme="color" />
    </View>
  );
}

const styles = StyleSheet.create({ container: { backgroundColor: '#FFFFFF' } });

/** Brings the block that offers a price in four payments. */
export const sezzleIn: PluginRecord = {
  id: 'sezzle-in',
  name: 'Sezzle India',
  // Activation has nothing to set up; what the plugin brings is its entry in blocks.
  activate() {},
  blocks: { 'plovista/sezzle-in-widget': () => SezzleBlock },
};
