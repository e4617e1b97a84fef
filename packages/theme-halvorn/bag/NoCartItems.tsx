import { StyleSheet } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { NothingHere } from '../ui/NothingHere';

/** The bag while nothing is in it. */
export const NoCartItems = () => <NothingHere style={styles.page}>No items</NothingHere>;

const styles = StyleSheet.create({
  page: {
    flex: 1,
    paddingTop: 50,
    paddingBottom: HvnStyleTokens.spacing.xxl,
    backgroundColor: HvnStyleTokens.color.white,
  },
});
