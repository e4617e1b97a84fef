import { ActivityIndicator, View } from 'react-native';

export interface LoadingIndicatorProps {
  tailLoading: boolean;
  /** Leaves room for a button that stands over the end of the list. */
  loadBottomButton?: unknown;
}

/** Shows at the end of a list that its next page is on its way. */
export function LoadingIndicator({ tailLoading, loadBottomButton }: LoadingIndicatorProps) {
  if (!tailLoading) return null;
  return (
    <View style={{ paddingBottom: loadBottomButton ? 80 : 0 }}>
      <ActivityIndicator size="small" color="#3380FF" accessibilityLabel="Loading more" />
    </View>
  );
}
