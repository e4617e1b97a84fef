import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import type { ActionRecord } from '@plovista/core/types';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { ActivityIndicator, type ImageResizeMode, StyleSheet, View, type ViewStyle } from 'react-native';
import { GoogleAnalytics } from '../../analytics/GoogleAnalytics';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';

const { color, spacing, svgSize } = HvnStyleTokens;

interface HvnActionBarAttributes {
  title?: string;
  /** The title where there is no `title`. */
  text?: string;
  subTitle?: string;
  /** The address of a picture; it counts before `image`. */
  featureImg?: string;
  image?: { url?: string };
  imageResize?: ImageResizeMode;
  rightIcon?: string;
  /** "title" is the heading of the entries below it. */
  type?: string;
  /** The entry's action runs; it takes no presses. */
  loading?: boolean;
  fontColor?: string;
  containerStyle?: ViewStyle;
  plovistaAction?: ActionRecord;
  /** A press is also reported as a view of a screen, where both are given. */
  screen_name?: string;
  screen_class?: string;
}

/** An entry of a menu. */
export function HvnActionBar({ attributes, clientId, onAction }: BlockViewProps<HvnActionBarAttributes>) {
  const {
    title,
    text,
    subTitle,
    featureImg,
    image,
    imageResize = 'cover',
    type,
    loading = false,
  } = attributes;
  const { containerStyle, plovistaAction, screen_name, screen_class } = attributes;
  const uri = featureImg || image?.url;
  const content = (
    <>
      {uri ? <UrlImage uri={uri} resizeMode={imageResize} style={styles.image} /> : null}
      <View style={styles.texts}>
        <HvnText size="semi" numberOfLines={1} testID={clientId && `${clientId}-title`}>
          {title || text}
        </HvnText>
        {subTitle ? (
          <HvnText size="mini" color="lightText">
            {subTitle}
          </HvnText>
        ) : null}
      </View>
      <EndMark {...attributes} />
    </>
  );
  const look = [styles.entry, type === 'title' && styles.heading, containerStyle];
  if (!plovistaAction) return <View style={look}>{content}</View>;

  const press = () => {
    if (screen_name && screen_class) void GoogleAnalytics('screen_view', { screen_name, screen_class });
    void onAction?.(plovistaAction);
  };
  return (
    <GuardedTouchable
      onPress={press}
      childDisable={loading}
      aria-busy={loading}
      activeOpacity={0.6}
      style={look}
    >
      {content}
    </GuardedTouchable>
  );
}

function EndMark({ loading, type, rightIcon, fontColor }: HvnActionBarAttributes) {
  if (loading) return <ActivityIndicator size="small" color={fontColor ?? color.demiDark} />;
  if (type === 'title') return null;
  return <Icon name={rightIcon ?? 'chevron-right'} size={svgSize.size.lg} color={color.dark} />;
}

const styles = StyleSheet.create({
  entry: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.base,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.small,
    borderBottomWidth: 1,
    borderColor: color.brightGray,
  },
  heading: { borderTopWidth: 1 },
  image: { width: 20, height: 20 },
  // A title whose script runs against the layout begins where the layout does.
  texts: { flex: 1, alignItems: 'flex-start' },
});
