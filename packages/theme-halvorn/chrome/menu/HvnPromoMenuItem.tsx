/*
 * Draws a menu entry with an optional picture, tag and subtitle, and reports its presses as
 * promotions. The block's attributes bring the content, while the props beside them let a
 * component that renders this one change its colours and style.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { isOn } from '@plovista/core/switches';
import type { ActionRecord } from '@plovista/core/types';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { randomId, reportPromotion } from '../../analytics/reportPromotion';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText, type HvnTextProps } from '../../ui/HvnText';

const { spacing } = HvnStyleTokens;

interface HvnPromoMenuItemAttributes {
  title?: string;
  sub_title?: string;
  image_url?: { url?: string };
  /** A short mark behind the title. */
  tag?: string;
  /**
   * Wins over `titleColor`: when it is on, the title is pink whatever the caller passed.
   */
  showTitleInRed?: boolean;
  plovistaAction?: ActionRecord;
}

/**
 * The added props may all be left out, so the component also works as a plain block.
 */
export interface HvnPromoMenuItemProps extends BlockViewProps<HvnPromoMenuItemAttributes> {
  titleColor?: HvnTextProps['color'];
  subTitleColor?: HvnTextProps['color'];
  style?: ViewStyle;
}

/** An entry of the menu that promotes something. */
export function HvnPromoMenuItem({
  attributes,
  onAction,
  titleColor = 'primaryBlack',
  subTitleColor = 'lightText',
  style,
}: HvnPromoMenuItemProps) {
  const { title, sub_title, image_url, tag, showTitleInRed, plovistaAction } = attributes;
  const press = () => {
    // The action is optional but the report isn't: an entry that leads nowhere still counts its
    // presses.
    if (plovistaAction) void onAction?.(plovistaAction);
    // The id is made anew at each press, so it can't tie together the presses of one entry. The
    // title can, standing as both name and slot: 'Gift cards' appears in both fields.
    reportPromotion({
      promotion_id: randomId(),
      promotion_name: title,
      creative_name: 'Shop',
      creative_slot: title,
    });
  };
  return (
    <GuardedTouchable onPress={press} activeOpacity={0.3} style={[styles.entry, style]}>
      {image_url?.url ? <UrlImage uri={image_url.url} style={styles.icon} /> : null}
      <View style={styles.title}>
        <HvnText size="md" color={isOn(showTitleInRed) ? 'pink' : titleColor} style={styles.shrink}>
          {title}
        </HvnText>
        {tag ? (
          <HvnText face="semiBold" size={10} color="pink" style={styles.tag}>
            {tag.toUpperCase()}
          </HvnText>
        ) : null}
      </View>
      {sub_title ? (
        <HvnText size="mini" color={subTitleColor}>
          {sub_title}
        </HvnText>
      ) : null}
    </GuardedTouchable>
  );
}

/**
 * `title` takes the free width, which moves the subtitle to the end, and `shrink` makes a long
 * title give way to the tag beside it.
 */
const styles = StyleSheet.create({
  entry: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.base,
    paddingHorizontal: spacing.md,
  },
  icon: { width: 20, height: 20 },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.nano },
  shrink: { flexShrink: 1 },
  tag: { marginBottom: spacing.base },
});
