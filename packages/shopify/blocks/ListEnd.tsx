import { Button } from '@plovista/ui/buttons/Button';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { somethingWentWrong } from '../data/format/failureText';

export interface ListEndProps {
  isFetchingNextPage: boolean;
  isFetchNextPageError: boolean;
  fetchNextPage: () => unknown;
}

/** Tells at the end of a list that more is on its way, or that it did not come and can be asked for again. */
export function ListEnd({ isFetchingNextPage, isFetchNextPageError, fetchNextPage }: ListEndProps) {
  if (isFetchingNextPage) {
    return (
      <ActivityIndicator size="small" color="#000000" accessibilityLabel="Loading more" style={styles.end} />
    );
  }
  if (!isFetchNextPageError) return null;
  return (
    <View style={styles.end} accessibilityRole="alert">
      <ThemeText>{somethingWentWrong}</ThemeText>
      <Button title="RETRY" color="#1E293B" onPress={() => void fetchNextPage()} />
    </View>
  );
}

const styles = StyleSheet.create({
  end: { alignItems: 'center', justifyContent: 'center', gap: 12, padding: 16 },
});
