/*
 * Fills the page when no product is saved: a heart in outline, a text on what the list does, and a
 * button that leads home through two actions sent to onAction.
 */
import type { OnAction } from '@plovista/app/types';
import { HeartIcon } from '@plovista/core-theme/productCard/HeartIcon';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { ScrollView, StyleSheet } from 'react-native';
import { WideButton } from './WideButton';

/** What an empty list is good for, and the way to the shop. */
export function NothingSaved({ onAction }: { onAction?: OnAction }) {
  // The second action is sent only after the first has finished, and not at all if the first one
  // rejects. Without onAction both steps do nothing. The test of the page expects the two in this
  // order.
  const goShopping = async () => {
    await onAction?.({ action: 'GO_TO_HOME' });
    await onAction?.({ action: 'OPEN_HOME', params: { replacePage: true } });
  };
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <HeartIcon size={44} color="#D81820" isFilled={false} />
      <ThemeText size="lg" fontFamily="medium" accessibilityRole="header" style={styles.centered}>
        Love It? Add To My Wishlist
      </ThemeText>
      <ThemeText color="#5B5B5B" style={styles.text}>
        My Wishlist allows you to keep track of all of your favorites and shopping activity whether you're on
        your computer, phone, or tablet. You won't have to waste time searching all over again for that item
        you loved on your phone the other day - it's all here in one place!
      </ThemeText>
      <WideButton title="Continue shopping" onPress={() => void goShopping()} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  centered: { textAlign: 'center' },
  text: { marginBottom: 8, lineHeight: 20, textAlign: 'center' },
});
