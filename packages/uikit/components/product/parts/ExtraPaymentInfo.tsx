import { Icon } from '@plovista/app/ui/Icon';
import type { ActionRecord } from '@plovista/core/types';
import { AppImage } from '@plovista/ui/base/images/AppImage';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { PressFrame } from '@plovista/ui/touchable/PressFrame';
import type { KitViewProps } from '@plovista/ui/types';
import { StyleSheet, View } from 'react-native';

interface ExtraPaymentInfoAttributes {
  text?: string;
  /** Whom the payment goes through, as a picture. */
  imageSrc?: string;
  extraText?: string;
  plovistaAction?: ActionRecord;
}

/** Another way to pay, right below the block that tells the price. */
export function ExtraPaymentInfo(props: KitViewProps<ExtraPaymentInfoAttributes>) {
  const { text, imageSrc, extraText } = props.attributes;
  const { color, font, spacing } = usePvThemeState();
  return (
    <View testID={props.clientId} style={{ marginTop: -spacing.small, backgroundColor: color.white }}>
      <PressFrame {...props} style={{ padding: spacing.base }}>
        <View style={styles.line}>
          <PlovistaText category="bodySubText">{text}</PlovistaText>
          {imageSrc ? <AppImage uri={imageSrc} resizeMode="contain" style={styles.picture} /> : null}
          <Icon name="info" size={font.size.semi} color={color.demiDark} />
        </View>
        {extraText ? (
          <PlovistaText category="highlighter1" status="grey">
            {extraText}
          </PlovistaText>
        ) : null}
      </PressFrame>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  picture: { width: 60, height: 18 },
});
