import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import type { ActionRecord } from '@plovista/core/types';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { StarSvg } from '../icons/StarSvg';
import { webPage } from '../retailer/webPage';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../ui/GuardedTouchable';
import { HvnText } from '../ui/HvnText';
import { FitIcon, ReturnIcon } from './icons';

const { color, getFontSize, spacing } = HvnStyleTokens;

interface Tile {
  Icon: ComponentType<{ width: number; height: number }>;
  label: string;
  description: string;
  action: ActionRecord;
}

const policy: ActionRecord = { action: 'OPEN_WEBVIEW', url: webPage('alterations-exchanges-refunds') };

const tiles: Tile[] = [
  {
    Icon: FitIcon,
    label: 'Fit Guarantee',
    description: 'Your fit is guaranteed. 94%\ncustomers love their fit the first time.',
    action: policy,
  },
  {
    Icon: StarSvg,
    label: '4.7 Rating',
    description: 'Based on over 2000 reviews by\nhappy customers.',
    action: { action: 'OPEN_INAPP_PAGE', pageId: 'OurStore' },
  },
  {
    Icon: ReturnIcon,
    label: 'Free 30-Day Returns',
    description: 'Free alterations, exchanges or\nrefunds for 30 days.',
    action: policy,
  },
];

const lineHeight = getFontSize(20);

/** Three reasons to buy without a worry, each with more to read. */
export function FitGuarantee({ onAction }: Pick<BlockViewProps, 'onAction'>) {
  const translate = useTranslate();
  return (
    <View style={styles.panel}>
      {tiles.map(({ Icon, label, description, action }) => (
        <View key={label} style={styles.tile}>
          <Icon width={30} height={30} />
          <View style={styles.texts}>
            <HvnText face="medium" size="md" color="white">
              {label}
            </HvnText>
            <HvnText color="border1" style={styles.description}>
              {description}
            </HvnText>
            <GuardedTouchable
              onPress={() => void onAction?.(action)}
              hitSlop={hitArea(lineHeight)}
              aria-label={`${translate('Learn more')}: ${translate(label)}`}
              style={styles.more}
            >
              <HvnText face="medium" color="white" style={styles.link}>
                Learn more
              </HvnText>
            </GuardedTouchable>
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    gap: spacing.xl,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.xl,
    backgroundColor: color.primaryBlack,
  },
  tile: { flexDirection: 'row', gap: spacing.lg },
  texts: { flex: 1, gap: spacing.mini },
  description: { lineHeight: getFontSize(21) },
  more: { alignSelf: 'flex-start', marginTop: spacing.nano },
  link: { lineHeight, textDecorationLine: 'underline' },
});
