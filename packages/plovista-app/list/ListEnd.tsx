import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTranslate } from '../theme/translations';
import { BaseText } from '../ui/BaseText';
import { StateButton } from '../ui/StateButton';

export interface ListEndProps {
  isLoading: boolean;
  hasFailed: boolean;
  retry: () => unknown;
  /** Leaves room for a button that stands over the end of the list. */
  loadBottomButton?: unknown;
}

/** Tells at the end of a list that more is on its way, or that it did not come and can be asked for again. */
export function ListEnd({ isLoading, hasFailed, retry, loadBottomButton }: ListEndProps) {
  const translate = useTranslate();
  const room = loadBottomButton ? styles.belowButton : undefined;
  if (isLoading) {
    return (
      <View style={room}>
        <ActivityIndicator size="small" color="#3380FF" accessibilityLabel={translate('Loading more')} />
      </View>
    );
  }
  if (!hasFailed) return null;
  return (
    <View style={[styles.failure, room]} accessibilityRole="alert">
      <BaseText>Something went wrong</BaseText>
      <StateButton onPress={() => void retry()}>RETRY</StateButton>
    </View>
  );
}

const styles = StyleSheet.create({
  failure: { alignItems: 'center', justifyContent: 'center', gap: 12, padding: 16 },
  belowButton: { paddingBottom: 80 },
});
