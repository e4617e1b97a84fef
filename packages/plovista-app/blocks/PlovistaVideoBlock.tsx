/*
 * Draws a video over its poster, optionally pressable and with its own play and mute buttons.
 * `usePlaying` holds the one playing flag, which visibility, screen focus and the play button all
 * write; the last to write wins. The player gets that flag inverted as `paused`. Muting is
 * separate state that only its button changes.
 */
import type { ActionRecord } from '@plovista/core/types';
import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { PictureGround } from '../images/PlainPicture';
import { useViewableItems } from '../page/useViewableItems';
import { createStyleSheet, useStyles } from '../theme/styleSheet';
import type { BlockViewProps } from '../types';
import { BaseTouchable } from '../ui/BaseTouchable';
import { Icon } from '../ui/Icon';
import { PlovistaVideo } from '../ui/PlovistaVideo';
import { dimensions as window } from '../ui/pageEngineStyles';
import { actionOnPressHelper } from './actionOnPress';
import { ratioOf } from './tiles/ratio';

export interface VideoAttributes {
  video?: {
    /**
     * Goes into the `testID` only; what plays is `sourceUrl`, or else the outer `url`.
     */
    url?: string;
    sourceUrl?: string;
    previewUrl?: string;
    meta?: { width?: number; height?: number };
  };
  url?: string;
  thumbnail_image?: { url?: string };
  resizeMode?: string;
  minBufferMs?: number | string;
  height?: number | string;
  /**
   * When truthy, `height` is ignored and the natural size stays.
   */
  dimensions?: unknown;
  style?: StyleProp<ViewStyle>;
  /**
   * Shows the block's own buttons, whereas `forceDefaultControls` turns on those of the player.
   */
  controls?: boolean;
  forceDefaultControls?: boolean;
  /**
   * Holds back the start on focus; the play button still works.
   */
  paused?: boolean;
  repeat?: boolean;
  muted?: boolean;
  playOnVisibility?: boolean;
  /** Takes visibility from `isInView` instead of the page's list. */
  bypassContext?: boolean;
  isInView?: boolean;
  plovistaAction?: ActionRecord;
}

/**
 * The natural size fills the window's width: at a width of 400 and a ratio of 2 it is 400 by 200.
 * Without a ratio it is 220 high.
 */
function videoStyle({ video, height, dimensions }: VideoAttributes): ViewStyle {
  const ratio = ratioOf(video?.meta);
  const natural = ratio ? { width: window.fullWidth, height: window.fullWidth / ratio } : { height: 220 };
  // `parseFloat` accepts '300px' as 300. A text like 'auto' gives NaN, which is falsy, so the
  // natural height is kept.
  const chosen = !dimensions && height ? Number.parseFloat(String(height)) : undefined;
  return { ...natural, ...(chosen ? { height: chosen } : null) };
}

/** Plays while the block is in view, or from when its screen gains focus until it loses it. */
function usePlaying(attributes: VideoAttributes, clientId?: string) {
  const { playOnVisibility = false, bypassContext = false, isInView = false, paused = false } = attributes;
  const [isPlaying, setIsPlaying] = useState(false);
  const navigation = useContext(NavigationContext);

  // Hooks must run on each draw, so the call is unconditional and `enabled` switches it instead.
  useViewableItems({
    clientId,
    enabled: playOnVisibility && !bypassContext,
    visibilityListener: (isVisible) => {
      if (playOnVisibility && !bypassContext) setIsPlaying(isVisible);
    },
  });
  // With `bypassContext` the parent decides through `isInView`, and the listener above stays out
  // of it.
  useEffect(() => {
    if (playOnVisibility && bypassContext) setIsPlaying(isInView);
  }, [playOnVisibility, bypassContext, isInView]);

  // `start` does nothing under `playOnVisibility`, where visibility decides, but losing focus
  // stops the video in either mode.
  useEffect(() => {
    const start = () => {
      if (!playOnVisibility && !paused) setIsPlaying(true);
    };
    // A screen that already has focus sends no `focus` event, and outside a navigator none would
    // come, so both cases start here.
    if (!navigation || navigation.isFocused()) start();
    const ends = [
      navigation?.addListener('focus', start),
      navigation?.addListener('blur', () => setIsPlaying(false)),
    ];
    // `addListener` returns its own unsubscribe function; without navigation the entries are
    // undefined, hence `?.`.
    return () => {
      for (const end of ends) end?.();
    };
  }, [navigation, playOnVisibility, paused]);

  return [isPlaying, setIsPlaying] as const;
}

export function PlovistaVideoBlock({
  attributes,
  clientId,
  onAction,
}: Pick<BlockViewProps<VideoAttributes>, 'attributes' | 'clientId' | 'onAction'>) {
  const { styles } = useStyles(styleSheet);
  const [isPlaying, setIsPlaying] = usePlaying(attributes, clientId);
  // The attribute sets the starting value only. Later changes to it do not reach the state.
  const [isMuted, setIsMuted] = useState(Boolean(attributes.muted));
  const { video, url, thumbnail_image, minBufferMs = '10000', resizeMode = 'cover' } = attributes;
  // `||` also passes over an empty thumbnail address, which `??` would keep.
  const poster = thumbnail_image?.url || video?.previewUrl;
  // Undefined unless there is both an action and an `onAction`; the player is then drawn without a
  // pressable area.
  const press = actionOnPressHelper({ attributes, onAction });
  const player = (
    <PictureGround source={poster ? { uri: poster } : undefined} resizeMode="cover">
      <PlovistaVideo
        testID={`vid_view_${video?.url ?? url}`}
        source={video?.sourceUrl || url}
        paused={!isPlaying}
        repeat={attributes.repeat}
        muted={isMuted}
        controls={attributes.forceDefaultControls}
        poster={poster}
        resizeMode={resizeMode}
        minBufferMs={minBufferMs}
        style={videoStyle(attributes)}
      />
    </PictureGround>
  );

  return (
    <View style={[styles.box, attributes.style]} testID={clientId}>
      {press ? (
        <Pressable
          onPress={press}
          accessibilityRole="button"
          accessibilityLabel={attributes.plovistaAction?.title}
        >
          {player}
        </Pressable>
      ) : (
        player
      )}
      {/* Beside the pressable area: screen readers find nothing inside one. */}
      {attributes.controls ? (
        <View style={styles.controls}>
          <Control
            label={isPlaying ? 'Pause' : 'Play'}
            icon={isPlaying ? 'pause' : 'play'}
            onPress={() => setIsPlaying(!isPlaying)}
          />
          <Control
            label={isMuted ? 'Unmute' : 'Mute'}
            icon={isMuted ? 'volume-x' : 'volume-2'}
            onPress={() => setIsMuted(!isMuted)}
          />
        </View>
      ) : null}
    </View>
  );
}

/**
 * The 14 point icon with 6 of padding on each side makes 26, and `hitSlop` widens the touch area
 * to 46.
 */
function Control({ label, icon, onPress }: { label: string; icon: string; onPress: () => void }) {
  return (
    <BaseTouchable accessibilityLabel={label} onPress={onPress} hitSlop={10} style={{ padding: 6 }}>
      <Icon name={icon} size={14} color="#E5E7EB" />
    </BaseTouchable>
  );
}

/**
 * `controls` is placed against `box`, over the top edge of the video, with one button at each end.
 */
const styleSheet = createStyleSheet(() => ({
  box: { width: '100%', flexGrow: 1, position: 'relative' },
  controls: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
}));
