import { useTranslate } from '@plovista/app/theme/translations';
import { Button } from '@plovista/ui/base/button/Button';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { StyleSheet, View } from 'react-native';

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
