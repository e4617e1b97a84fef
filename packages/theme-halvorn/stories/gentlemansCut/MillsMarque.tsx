/*
 * Shows pictures from the settings in an endless strip, with a button below whose press is left to
 * the caller.
 */
import { StyleSheet, View } from 'react-native';
import { listOf } from '../../settings';
import { AboutUSContactButton } from '../AboutUSContactButton';
import { EndlessStrip, type StripEntry } from '../EndlessStrip';

/** The mills that weave the collection's fabrics, passing by above the way to their stories. */
export function MillsMarque({ onPress }: { onPress: () => void }) {
  const mills = listOf<StripEntry>('gentleman_cut_marque');
  // Without a list the button goes as well as the strip.
  if (!mills) return null;
  // Entries are rebuilt with their image alone, so other fields do not reach the strip.
  return (
    <View style={styles.section}>
      <EndlessStrip entries={mills.map(({ image }) => ({ image }))} widthBy={3.2} heightBy={4} />
      <AboutUSContactButton text="READ ABOUT OUR MILLS" onPress={onPress} containerStyle={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({ section: { marginTop: 80 }, button: { alignSelf: 'center' } });
