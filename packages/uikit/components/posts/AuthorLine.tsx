import { Icon } from '@plovista/app/ui/Icon';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { StyleSheet, View } from 'react-native';

/** Who wrote an article, where that is known. */
export function AuthorLine({ author }: { author?: string }) {
  const { color } = usePvThemeState();
  if (!author) return null;
  return (
    <View style={styles.line}>
      <Icon name="user" size={12} color={color.demiDark} />
      <PlovistaText category="highlighter1" status="demiDark">
        {author}
      </PlovistaText>
    </View>
  );
}

const styles = StyleSheet.create({ line: { flexDirection: 'row', alignItems: 'center', gap: 4 } });
