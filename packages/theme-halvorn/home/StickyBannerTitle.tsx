/*
 * Draws a black strip while the page state's `showStickyBannerTitle` is set, and nothing
 * otherwise.
 */
import { usePageState } from '@plovista/core/state/pageState';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';

/**
 * Adds the flag to the shared state's type by declaration merging. It is optional, and the
 * selector below turns a flag that was never set into false.
 */
declare module '@plovista/core/state/pageState' {
  interface PageState {
    showStickyBannerTitle?: boolean;
  }
}

/** A strip for a page that says when it shows. */
export function StickyBannerTitle() {
  const isShown = usePageState((state) => Boolean(state.showStickyBannerTitle));
  if (!isShown) return null;
  return (
    <View style={styles.strip}>
      <HvnText color="white">StickyBannerTitle</HvnText>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { paddingBottom: 55, backgroundColor: HvnStyleTokens.color.black },
});
