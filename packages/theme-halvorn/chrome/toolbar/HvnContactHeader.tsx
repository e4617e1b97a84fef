import { PlovistaRemoteImage } from '@plovista/app/images/PlovistaRemoteImage';
import type { BlockViewProps } from '@plovista/app/types';
import type { ActionRecord } from '@plovista/core/types';
import { StyleSheet, View } from 'react-native';
import { CloseSvg } from '../../icons';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { IconButton } from '../../ui/IconButton';
import { BarText } from './BarText';

const { color, spacing } = HvnStyleTokens;

/** The bar above the shop's menu: whose shop it is, a way to its people, and the way back. */
export function HvnContactHeader({
  attributes: { plovistaAction },
  onAction,
}: BlockViewProps<{ plovistaAction?: ActionRecord }>) {
  return (
    <View style={styles.bar}>
      <PlovistaRemoteImage name="APP_TITLE_IMAGE" resizeMode="contain" style={styles.logo} />
      <View style={styles.end}>
        <BarText onPress={() => plovistaAction && void onAction?.(plovistaAction)}>CONTACT US</BarText>
        <IconButton label="Close" onPress={() => void onAction?.({ action: 'GO_BACK' })}>
          <CloseSvg />
        </IconButton>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.small,
    backgroundColor: color.white,
    borderBottomWidth: 1,
    borderColor: color.brightGray,
  },
  logo: { width: 170, flexShrink: 1, height: 60, maxHeight: 49 },
  end: { flexDirection: 'row', alignItems: 'center' },
});
