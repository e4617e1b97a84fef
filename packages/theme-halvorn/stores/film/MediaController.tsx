/*
 * Draws the controls over a film and turns touches into wishes, which it hands to its owner. It
 * holds no playing state itself: the owner changes `playerState`, `muted` and `progress`, and the
 * new props come back down. A layer across the whole film catches taps beside the buttons and
 * shows or hides the controls through `useFadingControls`, which also follows `playerState`.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { Touchable } from '@plovista/platform/touchable';
import { ActivityIndicator, Animated, Platform, Pressable, StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { humanizeVideoDuration } from './humanizeVideoDuration';
import { PLAYER_STATES, type PlayerState } from './playerStates';
import { SeekSlider } from './SeekSlider';
import { useFadingControls } from './useFadingControls';

const { color, spacing } = HvnStyleTokens;

interface MediaControllerProps {
  /** Both in seconds. */
  duration: number;
  progress: number;
  /**
   * Puts a spinner in place of the middle button. The clock, the mute button and the slider stay
   * usable.
   */
  isLoading?: boolean;
  /**
   * Colours the played part of the track and the rim of the marker.
   */
  mainColor?: string;
  muted: boolean;
  playerState: PlayerState;
  /** Asks for a state, which the film may be in already. */
  onStateWanted: (state: PlayerState) => void;
  /**
   * Carries no value: the owner turns its own `muted` round.
   */
  onMuted: () => void;
  onReplay?: () => void;
  /** The shopper drags the marker along. */
  onSeeking: (position: number) => void;
  /** He has let go of it. */
  onSeek?: (position: number) => void;
  onFullScreen?: () => void;
}

/**
 * The keys are the values of `PLAYER_STATES`, so a state finds its button without a switch. A new
 * state needs an entry here. The labels are passed through `translate` when drawn.
 */
const stateButtons = {
  playing: { label: 'Pause', icon: 'pause' },
  paused: { label: 'Play', icon: 'play' },
  ended: { label: 'Play again', icon: 'rotate-cw' },
};

/** What lies over a film, to play it and to move about in it. */
export function MediaController({
  duration,
  progress,
  isLoading = false,
  mainColor = 'rgba(12, 83, 175, 0.9)',
  muted,
  playerState,
  onStateWanted,
  onMuted,
  onReplay,
  onSeeking,
  onSeek,
  onFullScreen,
}: MediaControllerProps) {
  const translate = useTranslate();
  const controls = useFadingControls(playerState);
  const state = stateButtons[playerState];

  // An ended film calls `onReplay` and asks for no state, so whatever should follow is up to the
  // owner. The other two states ask for each other.
  const pressState = () => {
    if (playerState === PLAYER_STATES.ENDED) onReplay?.();
    else if (playerState === PLAYER_STATES.PLAYING) onStateWanted(PLAYER_STATES.PAUSED);
    else onStateWanted(PLAYER_STATES.PLAYING);
  };
  // The tap layer comes first and so lies beneath the controls. `box-none` on the views above it
  // lets a tap between the buttons fall through to it. Once faded out, the controls are taken out
  // of the tree, so unseen buttons can't be pressed.
  return (
    <View style={StyleSheet.absoluteFill}>
      <Pressable
        onPress={controls.toggle}
        accessibilityRole="button"
        accessibilityLabel={translate(controls.areDrawn ? 'Hide controls' : 'Show controls')}
        style={StyleSheet.absoluteFill}
      />
      {controls.areDrawn && (
        <Animated.View
          pointerEvents="box-none"
          style={[StyleSheet.absoluteFill, styles.controls, { opacity: controls.opacity }]}
        >
          {isLoading ? (
            <ActivityIndicator size="large" color={color.white} />
          ) : (
            <Touchable onPress={pressState} accessibilityLabel={translate(state.label)} style={styles.state}>
              <Icon name={state.icon} size={28} color={color.white} />
            </Touchable>
          )}
          <View pointerEvents="box-none" style={styles.foot}>
            <View pointerEvents="box-none" style={styles.line}>
              <HvnText size="mini" color="white" style={styles.time}>
                {`${humanizeVideoDuration(progress)} / ${humanizeVideoDuration(duration)}`}
              </HvnText>
              <Touchable
                onPress={() => {
                  // The controls start to go at once, without the stay they get while a film
                  // plays.
                  controls.fadeOut();
                  onMuted();
                }}
                accessibilityLabel={translate(muted ? 'Unmute' : 'Mute')}
                style={styles.button}
              >
                <Icon name={muted ? 'volume-x' : 'volume-2'} size={18} color={color.white} />
              </Touchable>
              {Platform.OS === 'ios' && (
                <Touchable
                  onPress={onFullScreen}
                  accessibilityLabel={translate('Full screen')}
                  style={styles.button}
                >
                  <Icon name="maximize" size={18} color={color.white} />
                </Touchable>
              )}
            </View>
            <SeekSlider
              duration={duration}
              progress={progress}
              color={mainColor}
              onMove={(position) => {
                // The position is reported before the pause is asked for. A drag calls this many
                // times, but once the owner has passed `paused` back down, further moves report
                // the position alone. The pause also brings a playing film's controls back to full
                // strength, so that they don't fade under the finger.
                onSeeking(position);
                if (playerState !== PLAYER_STATES.PAUSED) onStateWanted(PLAYER_STATES.PAUSED);
              }}
              onRelease={(position) => {
                // The film is moved first and then started, so it plays from the new place. This
                // also starts a film that was paused before the drag.
                onSeek?.(position);
                onStateWanted(PLAYER_STATES.PLAYING);
              }}
            />
          </View>
        </Animated.View>
      )}
    </View>
  );
}

/**
 * `start` and `end` change sides in languages written from right to left. A radius of 30 on a box
 * of 60 makes the middle button round.
 */
const styles = StyleSheet.create({
  controls: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.bgTrans1,
  },
  state: {
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 30,
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
  foot: { position: 'absolute', bottom: 0, start: spacing.md, end: spacing.md },
  line: { flexDirection: 'row', alignItems: 'center' },
  time: { flex: 1 },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
