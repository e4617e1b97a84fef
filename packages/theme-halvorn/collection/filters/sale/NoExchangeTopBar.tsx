import type { BlockViewProps } from '@plovista/app/types';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { HvnStyleTokens } from '../../../tokens/HvnStyleTokens';
import { HvnText } from '../../../ui/HvnText';
import { collectionTemplate } from '../../collectionTemplate';

const { color, spacing } = HvnStyleTokens;

/** What the shopper has to know before he buys from a sale. */
export function NoExchangeTopBar({ attributes }: BlockViewProps) {
  if (collectionTemplate(attributes.blockItem) !== 'sale') return null;
  return (
    <SafeAreaView edges={['top']} style={styles.frame}>
      <View style={styles.line}>
        <Notice>NO RETURNS</Notice>
        <View style={styles.dot} />
        <Notice>NO ALTERATIONS</Notice>
        <View style={styles.dot} />
        <Notice>{' NO EXCHANGE'}</Notice>
      </View>
    </SafeAreaView>
  );
}

const Notice = ({ children }: { children: string }) => (
  <HvnText size="nano" face="medium" color="white">
    {children}
  </HvnText>
);

const styles = StyleSheet.create({
  frame: { backgroundColor: color.primaryBlack },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.small,
  },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: color.pink },
});
