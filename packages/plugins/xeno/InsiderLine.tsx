import { PlovistaImage } from '@plovista/app/images/PlovistaImage';
import { ThemeText, type ThemeTextProps } from '@plovista/ui/text/ThemeText';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useXenoSettings } from './settings';

interface InsiderLineProps extends Pick<ThemeTextProps, 'fontFamily' | 'size'> {
  before?: string;
  after?: string;
  style?: StyleProp<ViewStyle>;
}

/** A line of text with the programme's name in it, as the shop draws that. */
export const InsiderLine = ({ before, after, style, ...look }: InsiderLineProps) => (
  <View style={[styles.line, style]}>
    {before ? <ThemeText {...look}>{before}</ThemeText> : null}
    <InsiderName {...look} />
    {after ? <ThemeText {...look}>{after}</ThemeText> : null}
  </View>
);

function InsiderName(look: Pick<ThemeTextProps, 'size'>) {
  const { insiderLogoUrl: uri } = useXenoSettings();
  if (!uri) return <ThemeText {...look}>Insider</ThemeText>;
  return <PlovistaImage source={{ uri }} resizeMode="contain" alt="Insider" accessible style={styles.name} />;
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 5 },
  name: { width: 48, height: 18 },
});
