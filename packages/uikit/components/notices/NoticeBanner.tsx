import { Icon } from '@plovista/app/ui/Icon';
import type { ActionRecord } from '@plovista/core/types';
import { Button } from '@plovista/ui/base/button/Button';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { paletteColor } from '@plovista/ui/base/theme/paletteColor';
import { usePress } from '@plovista/ui/base/touchable/usePress';
import type { KitViewProps } from '@plovista/ui/types';
import { StyleSheet, View } from 'react-native';

interface NoticeBannerAttributes {
  message?: string;
  /** An entry of the palette, which also chooses the icon. */
  status?: string;
  /** What the button says; without it there is none. */
  actionButton?: string;
  plovistaAction?: ActionRecord;
}

const icons: Record<string, string> = {
  success: 'check-circle',
  warning: 'alert-triangle',
  danger: 'x-circle',
};

/** A message with an icon for its weight, and what can be done about it. */
export function NoticeBanner(props: KitViewProps<NoticeBannerAttributes>) {
  const { message, status = 'primary', actionButton } = props.attributes;
  const { color, font, spacing } = usePvThemeState();
  const { isRunning, press } = usePress(props);
  if (!message) return null;
  const own = paletteColor(color, status) ?? color.primary;
  const cell = { width: 2 * spacing.lg, backgroundColor: `${own}1A`, borderColor: own };
  return (
    <View style={[styles.strip, { marginBottom: spacing.nano, backgroundColor: color.white }]}>
      <View style={[styles.icon, cell]}>
        <Icon
          name={(Object.hasOwn(icons, status) && icons[status]) || 'info'}
          size={font.size.lg}
          color={own}
        />
      </View>
      <PlovistaText status="demiDark" style={[styles.message, { padding: spacing.md }]}>
        {message}
      </PlovistaText>
      {actionButton ? (
        <Button small status="white" fontColor={own} loading={isRunning} onPress={press}>
          {actionButton}
        </Button>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { width: '100%', flexDirection: 'row', alignItems: 'center' },
  icon: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', borderStartWidth: 4 },
  message: { flex: 1 },
});
