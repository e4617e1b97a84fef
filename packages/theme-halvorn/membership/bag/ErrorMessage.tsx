import { StyleSheet, View } from 'react-native';
import { BagNotice } from '../../bag/BagNotice';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { useBagOffer } from './bagOffer';

/** Tells a customer who can't be a member why the bag can't be paid. */
export function ErrorMessage() {
  const { isExcluded, hasMembership } = useBagOffer();
  if (!isExcluded || !hasMembership) return null;
  return (
    <View style={styles.notice}>
      <BagNotice text="Membership Programme is not applicable for you. Please remove it. " />
    </View>
  );
}

const styles = StyleSheet.create({ notice: { margin: HvnStyleTokens.spacing.md } });
