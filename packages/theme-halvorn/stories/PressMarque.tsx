/*
 * Shows the pictures from a shop setting as an endless strip, with an optional button below that
 * opens the press coverage in a web view.
 */
import type { OnAction } from '@plovista/app/types';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { webPage } from '../retailer/webPage';
import { listOf } from '../settings';
import { AboutUSContactButton } from './AboutUSContactButton';
import { EndlessStrip, type StripEntry } from './EndlessStrip';

interface PressMarqueProps {
  onAction?: OnAction;
  /** Whether the way to the reports stands below. */
  showButton?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The papers that have written about the retailer, passing by. */
export function PressMarque({ onAction, showButton = false, containerStyle }: PressMarqueProps) {
  // If the setting gives no list, nothing is drawn, not even the button that `showButton` asks
  // for.
  const papers = listOf<StripEntry>('about_us_marque');
  if (!papers) return null;
  // The strip's entries are cut down to their images, so the papers themselves can't be pressed
  // and this is the only way on.
  const read = () => void onAction?.({ action: 'OPEN_WEBVIEW', url: webPage('press-coverage') });
  return (
    <View style={containerStyle}>
      <EndlessStrip entries={papers.map(({ image }) => ({ image }))} />
      {showButton && (
        <AboutUSContactButton text="READ WHAT THEY’RE SAYING" onPress={read} containerStyle={styles.button} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ button: { alignSelf: 'center' } });
