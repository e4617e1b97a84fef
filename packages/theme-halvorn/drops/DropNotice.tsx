/*
 * Fills the place of the drops with a spinner, a retry or a short text, in a box of a minimum
 * height so that the page doesn't collapse around it.
 */
import { ListEnd } from '@plovista/app/list/ListEnd';
import { useTranslate } from '@plovista/app/theme/translations';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { NothingHere } from '../ui/NothingHere';

interface DropNoticeProps {
  /**
   * Comes first: while this is true, an earlier failure is not shown.
   */
  isLoading: boolean;
  /**
   * Keeps a failed request apart from an empty answer, which has no retry.
   */
  hasFailed: boolean;
  reload: () => void;
}

/** Stands where no drop is: they are on their way, did not come, or there are none. */
export function DropNotice({ isLoading, hasFailed, reload }: DropNoticeProps) {
  const translate = useTranslate();
  return (
    <View style={styles.notice}>
      {isLoading ? (
        <ActivityIndicator
          size="small"
          color={HvnStyleTokens.color.primaryBlack}
          accessibilityLabel={translate('Loading')}
        />
      ) : hasFailed ? (
        <ListEnd isLoading={false} hasFailed retry={reload} />
      ) : (
        <NothingHere>No Upcoming Products</NothingHere>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { minHeight: 240, alignItems: 'center', justifyContent: 'center' },
});
