import { useTranslate } from '@plovista/app/theme/translations';
import { StyleSheet, View } from 'react-native';
import { HeaderBackIcon } from '../../icons/HeaderBackIcon';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { PanelField } from './PanelField';
import { PlaceList } from './PlaceList';
import type { SearchPanelProps } from './searchPanel';

interface PincodeSearchPanelProps extends SearchPanelProps {
  onBackPress: () => void;
}

/** Where one searches for the nearest store. Every keystroke is told at once. */
export function PincodeSearchPanel({ onBackPress, ...props }: PincodeSearchPanelProps) {
  const translate = useTranslate();
  return (
    <View style={styles.page}>
      <View style={styles.bar}>
        <GuardedTouchable onPress={onBackPress} accessibilityLabel={translate('Back')} style={styles.back}>
          <HeaderBackIcon />
        </GuardedTouchable>
        <PanelField {...props} label="Search by pincode" style={styles.field} />
      </View>
      <PlaceList {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: HvnStyleTokens.color.white },
  bar: { flexDirection: 'row', alignItems: 'center' },
  back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  field: { flex: 1 },
});
