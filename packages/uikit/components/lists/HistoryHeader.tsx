import { useTranslate } from '@plovista/app/theme/translations';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../button/Button';
import { PlovistaText } from '../../text/PlovistaText';

/** Says how many notifications there are, and clears them. */
export function HistoryHeader({ count = 0, onPress }: { count?: number; onPress?: () => void }) {
  const { color } = usePvThemeState();
  const translate = useTranslate();
  return (
    <View style={styles.line}>
      <PlovistaText category="actionTitle">{`${count} ${translate('Notification(s)')}`}</PlovistaText>
      <Button small status="white" fontColor={color.primary} onPress={onPress}>
        Clear All
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 12 },
});
