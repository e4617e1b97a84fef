/*
 * Shows a film with its title and a button to play or pause it. The film runs only while three
 * things hold: the shopper has started it, the screen has focus and the header hasn't been
 * scrolled past. Only the first is state kept here, so a film held up by either of the others
 * resumes by itself once that is over.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import { PlovistaVideo } from '@plovista/app/ui/PlovistaVideo';
import { Touchable } from '@plovista/platform/touchable';
import { useIsFocused } from '@react-navigation/native';
import { createContext, useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { FootShade } from '../../ui/FootShade';
import { HvnText } from '../../ui/HvnText';
import { PauseIcon, PlayIcon } from './filmIcons';
import type { CollectionVideo } from './GetVideo';

const { spacing } = HvnStyleTokens;

/** Whether the shopper has scrolled past what heads the list. */
export const PassedHeaderContext = createContext(false);

/** A collection's film, which the shopper starts. */
export function CollectionFilm({ video, title }: { video: CollectionVideo; title?: string }) {
  const translate = useTranslate();
  // Only the button changes this, and its icon follows it. While the film is held up by scrolling
  // or lost focus, the button still offers 'Pause', because the shopper's choice stands.
  const [isPlaying, setPlaying] = useState(false);
  // It has a sound, which must not go on without it.
  const isFocused = useIsFocused();
  // Taken from context, since the header in between passes on only the film and its title. Without
  // a provider the value is false and scrolling doesn't hold the film up.
  const isPassed = useContext(PassedHeaderContext);
  // Only the first source is played. A title that is missing or has become the text 'undefined'
  // leaves an empty line, whose flex still keeps the button at the far end.
  return (
    <View style={styles.frame}>
      <PlovistaVideo
        testID="collection-film"
        source={video.sources?.[0]?.url}
        poster={video.previewImage?.url}
        paused={!isPlaying || !isFocused || isPassed}
        repeat
        style={styles.film}
      />
      <FootShade style={styles.line}>
        <HvnText face="semiBold" size={24} color="white" style={styles.title}>
          {title && title !== 'undefined' ? title : ''}
        </HvnText>
        <Touchable
          onPress={() => setPlaying(!isPlaying)}
          accessibilityLabel={translate(isPlaying ? 'Pause' : 'Play')}
          hitSlop={2}
          style={styles.button}
        >
          {isPlaying ? <PauseIcon /> : <PlayIcon />}
        </Touchable>
      </FootShade>
    </View>
  );
}

/**
 * The frame is a square as wide as its parent, so its height is settled before the film has
 * loaded.
 */
const styles = StyleSheet.create({
  frame: { width: '100%', aspectRatio: 1, marginBottom: spacing.md },
  film: { width: '100%', height: '100%' },
  line: {
    padding: spacing.md,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.base,
  },
  title: { flex: 1 },
  button: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFFB3',
  },
});
