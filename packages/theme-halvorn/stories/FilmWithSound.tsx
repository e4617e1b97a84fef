/*
 * Wraps a story film in a frame with a sound button in its lower corner. The caller's style sizes
 * the frame, the film fills it, and the other film properties pass through untouched. The caller
 * can't set `muted`, because the button owns it.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../ui/GuardedTouchable';
import { StoryVideo, type StoryVideoProps } from './StoryVideo';

const { color } = HvnStyleTokens;

/** A film of the brand's story that is silent until the shopper turns its sound on. */
export function FilmWithSound({ style, ...film }: Omit<StoryVideoProps, 'muted'>) {
  const translate = useTranslate();
  // Kept for each film and lost when it unmounts, so a film that is mounted anew starts silent.
  // The button's label names what a press will do, "Unmute" while silent, not the present state.
  const [isMuted, setMuted] = useState(true);
  return (
    <View style={style}>
      <StoryVideo {...film} muted={isMuted} style={styles.film} />
      <GuardedTouchable
        guardTime={0}
        onPress={() => setMuted(!isMuted)}
        accessibilityLabel={translate(isMuted ? 'Unmute' : 'Mute')}
        hitSlop={6}
        style={styles.button}
      >
        <Icon name={isMuted ? 'volume-x' : 'volume-2'} size={16} color={color.white} />
      </GuardedTouchable>
    </View>
  );
}

/**
 * The button is placed against the frame, not the page. With a `hitSlop` of 6 on each side, its 32
 * points take presses across 44.
 */
const styles = StyleSheet.create({
  film: { width: '100%', height: '100%' },
  button: {
    position: 'absolute',
    end: 10,
    bottom: 10,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: '#15151599',
  },
});
