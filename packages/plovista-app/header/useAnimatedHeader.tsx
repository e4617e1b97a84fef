import { useFilter } from '@plovista/core/hooks/drawing';
import { useExtensionAsBoolean } from '@plovista/core/plugins/extensionSettings';
import type { StackNavigationOptions } from '@react-navigation/stack';
import { useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScrollHandler } from '../types';
import { dimensions } from '../ui/pageEngineStyles';
import { useHeaderColors } from './useHeaderColors';
import { useTopBar } from './useTopBar';

/** Set by page descriptions; only true itself switches one on. */
export interface HeaderAttributes {
  hideHeaderOnScroll?: unknown;
  /** The header starts transparent over the page, and its background comes in as the page is scrolled. */
  transparentHeaderOnScroll?: unknown;
}

export interface HeaderNavigation {
  setOptions(options: Partial<StackNavigationOptions>): void;
  getParent?(): HeaderNavigation | undefined;
}

export interface AnimatedHeader {
  /** Absent where the header stays. */
  handleScroll?: ScrollHandler;
  /** The space that the page's content leaves to the header. */
  headerHeight: number;
}

interface AnimatedHeaderInput {
  navigation?: HeaderNavigation;
  enabled?: boolean;
  headerAttributes?: HeaderAttributes;
  pageId?: string;
}

/** What the app's own top bar leaves to the header on an iPhone. */
const heightBelowTopBar = 56;

export function getHeaderHeight(os: string, windowRatio: number, topInset: number): number {
  if (os === 'ios') return windowRatio > 1.8 ? 108 : 72;
  // Android draws the app behind its status bar.
  return 56 + topInset;
}

/**
 * Follows a page's scrolling. The header leaves with its own height of scrolling down and comes back with as much
 * scrolling up, wherever the page stands.
 */
function createMotion(headerHeight: number) {
  const offset = new Animated.Value(0);
  const hidden = Animated.diffClamp(offset, 0, headerHeight);
  const follow = (value: Animated.AnimatedInterpolation<number>, end: number, outputRange: number[]) =>
    value.interpolate({ inputRange: [0, end], outputRange, extrapolate: 'clamp' });
  return {
    offset,
    shift: follow(hidden, headerHeight, [0, -headerHeight]),
    opacity: follow(hidden, headerHeight, [1, 0]),
    appearing: follow(offset, 2 * headerHeight, [0, 1]),
  };
}

type Motion = ReturnType<typeof createMotion>;

/** Lets the header leave while its page is scrolled, where the page asks for it. */
export function useAnimatedHeader({
  navigation,
  enabled = true,
  headerAttributes,
  pageId,
}: AnimatedHeaderInput): AnimatedHeader {
  const hides = enabled && headerAttributes?.hideHeaderOnScroll === true;
  const transparent = hides && headerAttributes?.transparentHeaderOnScroll === true;
  const { top } = useSafeAreaInsets();
  const { isVisible: hasTopBar } = useTopBar();
  const belowTopBar = hasTopBar && Platform.OS === 'ios';
  const [headerHeight] = useState(() =>
    getHeaderHeight(Platform.OS, dimensions.fullHeight / dimensions.fullWidth, top),
  );
  const [motion] = useState(() => createMotion(headerHeight));

  // biome-ignore lint/correctness/useExhaustiveDependencies: other attributes mean another description of the page
  useEffect(() => {
    if (!hides || !navigation) return;
    const height = belowTopBar ? heightBelowTopBar : headerHeight;
    const options: StackNavigationOptions = {
      headerStyle: { height, opacity: motion.opacity, transform: [{ translateY: motion.shift }] },
      headerTransparent: true,
      headerBackground: () => (
        <HeaderBackground height={height} motion={motion} transparent={transparent} pageId={pageId} />
      ),
      headerStatusBarHeight: belowTopBar ? 6 : undefined,
    };
    outermost(navigation).setOptions(options);
  }, [headerAttributes, navigation, hides, transparent, belowTopBar, headerHeight, motion, pageId]);

  if (!hides) return { headerHeight: 0 };
  return {
    headerHeight: transparent ? 0 : headerHeight,
    handleScroll: (event) => {
      if (event) motion.offset.setValue(scrollOffset(event));
    },
  };
}

function outermost(navigation: HeaderNavigation): HeaderNavigation {
  const parent = navigation.getParent?.();
  return parent ? outermost(parent) : navigation;
}

/** Some lists hand on the event itself, others the native event inside it. */
function scrollOffset(event: NonNullable<Parameters<ScrollHandler>[0]>): number {
  const { contentOffset } = event as { contentOffset?: { y: number } };
  return (contentOffset ?? event.nativeEvent.contentOffset).y;
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'animated-header-background-color': (color: string, about: { pageId?: string }) => string;
  }
}

interface HeaderBackgroundProps {
  height: number;
  motion: Motion;
  transparent: boolean;
  pageId?: string;
}

/** It stands inside the header, and so leaves with it. */
function HeaderBackground({ height, motion, transparent, pageId }: HeaderBackgroundProps) {
  const { background } = useHeaderColors();
  const backgroundColor = useFilter('animated-header-background-color', background, { pageId });
  const hasShadow = !useExtensionAsBoolean('advanced-styles', 'remove_topbar_shadow');
  return (
    <Animated.View
      style={{
        height,
        backgroundColor,
        opacity: transparent ? motion.appearing : 1,
        boxShadow: hasShadow ? '0 2px 4px rgba(0, 0, 0, 0.04)' : undefined,
      }}
    />
  );
}
