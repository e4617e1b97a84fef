import { ThemeText } from '@plovista/ui/text/ThemeText';
import { StyleSheet, View } from 'react-native';

interface VerticalRibbonProps {
  text?: string;
  /** Grey, whatever the colour. */
  disabled?: boolean;
  /** How high the strip is. */
  textLength?: number;
  textHeight?: number;
  bgColor?: string;
  textColor?: string;
}

/** A strip beside a picture, which reads from bottom to top. */
export function VerticalRibbon({
  text,
  disabled = false,
  textLength = 120,
  textHeight = 10,
  bgColor = '#DCFCE7',
  textColor = '#166534',
}: VerticalRibbonProps) {
  return (
    <View
      style={[
        styles.strip,
        { height: textLength, width: textHeight, backgroundColor: disabled ? '#C0C0C0' : bgColor },
      ]}
    >
      <View style={[styles.turned, { width: textLength, minHeight: textHeight }]}>
        <ThemeText fontFamily="bold" color={textColor} numberOfLines={1} style={styles.text}>
          {text}
        </ThemeText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12 },
  turned: { justifyContent: 'center', transform: [{ rotate: '270deg' }] },
  text: { textAlign: 'center' },
});
