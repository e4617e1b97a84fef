/*
 * Fills the window with a looping video and a button that goes back. The video comes from the
 * parameters of the action that opened the page, not from the block's attributes. The button
 * dispatches an action, so closing is up to whoever handles `onAction`.
 */
import { PlovistaVideoBlock } from '@plovista/app/blocks/PlovistaVideoBlock';
import type { BlockViewProps } from '@plovista/app/types';
import { CloseButton } from '@plovista/ui/buttons/CloseButton';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';

interface VideoSource {
  url?: string;
  width?: number;
  height?: number;
}

/** The film that the page was opened for, on a screen of its own. */
export function VideoFullScreen({ currentAction, onAction }: BlockViewProps) {
  const window = useWindowDimensions();
  // A missing action, `params` or `source` ends as an empty object, so `url` is undefined and
  // nothing is drawn.
  const { url, width, height } = (currentAction?.params?.source ?? {}) as VideoSource;
  if (!url) return null;
  const film = {
    video: { sourceUrl: url, meta: { width, height } },
    forceDefaultControls: true,
    controls: true,
    repeat: true,
    style: styles.film,
  };
  // Sized from the window in numbers, so a rotation, which renders the component again, resizes
  // it.
  return (
    <View style={[styles.screen, { width: window.width, height: window.height }]}>
      <PlovistaVideoBlock attributes={film} onAction={onAction} />
      <CloseButton
        size={20}
        color="#FFFFFF"
        onPress={() => void onAction?.({ action: 'GO_BACK' })}
        style={styles.close}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: '#000000' },
  film: { justifyContent: 'center' },
  close: {
    position: 'absolute',
    // Below the clock, where a phone has it over the page.
    top: Platform.OS === 'ios' ? 64 : 18,
    end: 18,
    borderRadius: 22,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
});
