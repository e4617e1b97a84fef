import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { PanelField } from './PanelField';
import { PlaceList } from './PlaceList';
import type { SearchPanelProps } from './searchPanel';

interface StoreSearchPanelProps extends SearchPanelProps {
  /** Gets the text once the shopper has typed it. */
  debounceOnChange: (text: string) => void;
}

/** Where one searches on the page of the stores. */
export const StoreSearchPanel = (props: StoreSearchPanelProps) => (
  <View style={styles.panel}>
    <PanelField {...props} label="Search by pincode, city, location" />
    <PlaceList {...props} />
  </View>
);

const styles = StyleSheet.create({
  panel: { flex: 1, backgroundColor: HvnStyleTokens.color.white },
});
