/*
 * Shows a tall picture with a title that slides down or up inside it as the page scrolls. A timer
 * measures where the banner stands in the window, `titleOffset` turns that into a place for the
 * title, and a shared value animates towards it without drawing the component again. The measuring
 * runs only while the screen is in front. A press anywhere on the banner sends its action, if it
 * has one.
 */
import { Photo } from '@plovista/app/images/Photo';
import type { BlockViewProps } from '@plovista/app/types';
import type { ActionRecord } from '@plovista/core/types';
import { useIsInFront } from '@plovista/ui/modal/useIsInFront';
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { type Media, settings, type ThemeSetting } from '../settings';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../ui/GuardedTouchable';
import { HvnText } from '../ui/HvnText';
import { onPicture } from '../ui/onPicture';
import { titleOffset } from './bannerTitle';
import { RightArrow } from './RightArrow';

const { dimensions, spacing } = HvnStyleTokens;

interface BannerWithTitleAttributes {
  thumbnail_image?: Media;
  title?: string;
  description?: string;
  plovistaAction?: ActionRecord;
}

/**
 * The width is 0.5625 of the height, as in 9:16: a window 360 wide gives a banner 640 high. Both
 * the style and `titleOffset` use this value, so they have to change together.
 */
const height = Math.round(dimensions.fullWidth / 0.5625);

/** What a picture moves without being scrolled. */
const slack = 2;

/**
 * A setting that is missing, zero or no number falls back to the usual time; "450" gives 450.
 */
const duration = (setting: ThemeSetting, usual: number): number => Number(settings[setting]) || usual;

/** Where the title stands in its banner. It follows the banner's way through the window. */
function useTitleOffset() {
  // The view behind this ref has `collapsable={false}`, since Android may otherwise flatten it
  // away and leave nothing to measure.
  const banner = useRef<View>(null);
  const offset = useSharedValue(20);
  // The last position acted upon, in a ref because a change needs no new drawing. Its offset has
  // to start equal to the shared value above, or the first comparison would be made against a
  // place where the title is not.
  const last = useRef({ top: 0, offset: 20 });
  const isInFront = useIsInFront();

  const follow = useEffectEvent(() =>
    banner.current?.measureInWindow((_x, top) => {
      // Compared with the last position acted upon, not the last one measured, so slow scrolling
      // adds up: from 100, the tops 99 and 98 are passed over, and 97 counts.
      if (Number.isNaN(top) || Math.abs(top - last.current.top) <= slack) return;
      const next = titleOffset(top, height, dimensions.fullHeight);
      if (Math.abs(next - last.current.offset) <= slack) return;
      // A growing `top` means that the banner moves down the window; each direction has its own
      // setting.
      const time =
        top > last.current.top
          ? duration('home_page_banner_scroll_down_duration', 300)
          : duration('home_page_banner_scroll_up_duration', 600);
      offset.value = withTiming(next, { duration: time, easing: Easing.out(Easing.quad) });
      // Stored only when an animation starts. Storing it on the early returns would swallow small
      // steps one by one, and the title would stay behind.
      last.current = { top, offset: next };
    }),
  );
  // Measures at once, so the title need not wait for the first tick. Leaving the front or
  // unmounting clears the timer, and coming back starts with a fresh measurement.
  useEffect(() => {
    if (!isInFront) return;
    follow();
    const timer = setInterval(follow, 50);
    return () => clearInterval(timer);
  }, [isInFront]);

  const style = useAnimatedStyle(() => ({ transform: [{ translateY: offset.value }] }));
  return { banner, style };
}

/** A picture as high as a phone, with a title that stays on the screen for as long as the picture allows. */
export function BannerWithTitle({ attributes, onAction }: BlockViewProps<BannerWithTitleAttributes>) {
  // The hooks sit in `Banner`, so without a picture no timer is ever started.
  const url = attributes.thumbnail_image?.url;
  return url ? <Banner {...attributes} url={url} onAction={onAction} /> : null;
}

interface BannerProps extends Omit<BannerWithTitleAttributes, 'thumbnail_image'> {
  url: string;
  onAction: BlockViewProps['onAction'];
}

/**
 * The action's title serves as the label only where the banner has no text of its own to be read
 * out.
 */
function Banner({ url, title, description, plovistaAction, onAction }: BannerProps) {
  const { banner, style } = useTitleOffset();
  return (
    <GuardedTouchable
      activeOpacity={0.9}
      childDisable={!plovistaAction}
      aria-label={title || description ? undefined : plovistaAction?.title}
      onPress={() => void (plovistaAction && onAction?.(plovistaAction))}
    >
      <View ref={banner} collapsable={false} style={styles.banner}>
        <Photo uri={url} cachePolicy="memory-disk" style={StyleSheet.absoluteFill} />
        <Animated.View style={[styles.texts, style]}>
          {title ? (
            <HvnText face="medium" size="xl" color="white" style={onPicture}>
              {title}
            </HvnText>
          ) : null}
          <View style={styles.line}>
            {description ? (
              <HvnText color="white" style={styles.description}>
                {description}
              </HvnText>
            ) : null}
            <RightArrow width={20} height={16} />
          </View>
        </Animated.View>
      </View>
    </GuardedTouchable>
  );
}

const styles = StyleSheet.create({
  banner: { height, overflow: 'hidden' },
  texts: { position: 'absolute', top: spacing.md, start: spacing.md, end: spacing.md, gap: spacing.nano },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.small },
  description: { ...onPicture, maxWidth: '93%', flexShrink: 1 },
});
