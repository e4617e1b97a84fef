/*
 * Draws a full-width button on a white bar that sends GO_TO_HOME through onAction. It reads no
 * order, so it works on the page of thanks even when none was found.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { Button } from '@plovista/ui/buttons/Button';
import { StyleSheet, View } from 'react-native';

export const HomeButton = ({ onAction }: Pick<BlockViewProps, 'onAction'>) => (
  <View style={styles.frame}>
    <Button
      title="Continue Shopping"
      size="lg"
      onPress={() => void onAction?.({ action: 'GO_TO_HOME' })}
      buttonStyle={styles.button}
    />
  </View>
);

const styles = StyleSheet.create({
  frame: { paddingHorizontal: 16, paddingVertical: 12, backgroundColor: '#FFFFFF' },
  button: { width: '100%' },
});
