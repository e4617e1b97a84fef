import type { BlockViewProps } from '@plovista/app/types';
import { usePageStateApi } from '@plovista/core/state/pageState';
import type { UnknownRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import type { CustomiserEvent } from '@plovista/theme-halvorn/customiser/customiserMessage';
import type { DesignedProduct } from '@plovista/theme-halvorn/customiser/designAttributes';
import { HvnStyleTokens } from '@plovista/theme-halvorn/tokens/HvnStyleTokens';
import { GuardedTouchable } from '@plovista/theme-halvorn/ui/GuardedTouchable';
import { HvnText } from '@plovista/theme-halvorn/ui/HvnText';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { orderCustomiserUrl } from './orderCustomiserUrl';
import { PluginCustomiserSheet } from './PluginCustomiserSheet';
import { readFields, seedOf } from './productAttributes';

const { color, spacing } = HvnStyleTokens;

/** Leads to the page on which a garment is designed, and keeps its design for the bag. */
export function OrderCustomizationWidget({ attributes, blockData }: BlockViewProps) {
  const pageState = usePageStateApi();
  const [address, setAddress] = useState('');
  const [isOpen, setOpen] = useState(false);
  const [isDesigned, setDesigned] = useState(false);
  const designed: DesignedProduct | undefined = readProduct(attributes.blockItem)?.node;

  const keep = (properties: UnknownRecord) =>
    pageState.getState().setState((draft) => {
      draft.productAttributes = {
        ...(isRecord(draft.productAttributes) && draft.productAttributes),
        ...properties,
      };
    });

  const seed = useEffectEvent(() => {
    const properties = seedOf(designed);
    if (properties) keep(properties);
  });
  const design = designed?.global_meta_custom_attributes?.value;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another design is seeded again
  useEffect(() => seed(), [design]);

  const receive = ({ nativeEvent }: CustomiserEvent) => {
    const properties = readFields(nativeEvent.data);
    if (!properties) return;
    setOpen(false);
    setDesigned(true);
    keep(properties);
  };

  const open = () => {
    setAddress(orderCustomiserUrl(readProduct(blockData)?.node ?? {}));
    setOpen(true);
  };

  return (
    <View style={styles.bar}>
      <HvnText face="bold" size="md" style={styles.title}>
        Customise your order
      </HvnText>
      <GuardedTouchable onPress={open} style={styles.button}>
        <HvnText face="medium" size="small">
          Customise
        </HvnText>
      </GuardedTouchable>
      {(isOpen || isDesigned) && (
        <PluginCustomiserSheet
          visible={isOpen}
          close={() => setOpen(false)}
          uri={address}
          onMessage={receive}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.base,
    padding: spacing.md,
    backgroundColor: color.white,
  },
  title: { flexShrink: 1 },
  button: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderColor: color.dark,
    borderRadius: spacing.small,
  },
});
