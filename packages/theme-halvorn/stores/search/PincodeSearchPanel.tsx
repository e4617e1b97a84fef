/*
 * Lays out the panel of the nearest store search: a bar with the back button and the field, and
 * the suggested places under it. Field and list get the same props, so both show one search.
 */
import { StyleSheet, View } from 'react-native';
import { HeaderBackIcon } from '../../icons/HeaderBackIcon';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { IconButton } from '../../ui/IconButton';
import { PanelField } from './PanelField';
import { PlaceList } from './PlaceList';
import type { SearchPanelProps } from './searchPanel';

interface PincodeSearchPanelProps extends SearchPanelProps {
  /**
   * Taken out before the other props are spread, so only the back button calls it.
   */
  onBackPress: () => void;
}

/** Where one searches for the nearest store. Every keystroke is told at once. */
export const PincodeSearchPanel = ({ onBackPress, ...props }: PincodeSearchPanelProps) => (
  <View style={styles.page}>
    <View style={styles.bar}>
      <IconButton label="Back" onPress={onBackPress}>
        <HeaderBackIcon />
      </IconButton>
      <PanelField {...props} label="Search by pincode" style={styles.field} />
    </View>
    <PlaceList {...props} />
  </View>
);

/**
 * The field's flex gives it the width that the back button leaves.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: HvnStyleTokens.color.white },
  bar: { flexDirection: 'row', alignItems: 'center' },
  field: { flex: 1 },
});
