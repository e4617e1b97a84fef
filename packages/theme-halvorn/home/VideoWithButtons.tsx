/*
 * Shows a film with words and buttons that editors fill in. The block's visibility is kept in
 * state and handed to `StoryVideo` as `isCurrent`, while `type` chooses between two layouts: words
 * and up to three buttons over a tall film, or a dark panel under a square one. Presses in both
 * layouts end in `followButton`, which opens the chat or passes the action to the page.
 */
import { useViewableItems } from '@plovista/app/page/useViewableItems';
import type { BlockViewProps } from '@plovista/app/types';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Media } from '../settings';
import { StoryVideo } from '../stories/StoryVideo';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';
import { onPicture } from '../ui/onPicture';
import { FilmButton, FilmLink } from './filmButtons';
import { type ButtonAction, followButton } from './followButton';

const { color, getFontSize, spacing } = HvnStyleTokens;

/**
 * The panel below the film takes `title`, `description` and `action`; the layout on the film takes
 * the numbered pairs. Of these the first two share a row, and the third is an underlined link with
 * an arrow.
 */
interface FilmTexts {
  title?: string;
  description?: string;
  action?: ButtonAction;
  button_text_1?: string;
  action_1?: ButtonAction;
  button_text_2?: string;
  action_2?: ButtonAction;
  button_text_3?: string;
  action_3?: ButtonAction;
}

export interface VideoWithButtonsAttributes {
  video?: Media;
  thumbnail_image?: Media;
  /**
   * Shown on the film alone. The panel below reads the `description` inside `type.attributes`
   * instead.
   */
  description?: string;
  /** With "option-1" the words stand on the film, else below it. */
  type?: { type?: string; attributes?: FilmTexts };
}

/** A film over the full width that plays while it is in view, with a few ways on. */
export function VideoWithButtons({
  attributes: { video, thumbnail_image, description, type },
  clientId,
  onAction,
}: BlockViewProps<VideoWithButtonsAttributes>) {
  // False until the listener reports, so that a film is not current merely because it was mounted.
  const [isInView, setInView] = useState(false);
  useViewableItems({ clientId, enabled: true, visibilityListener: setInView });
  // This has to stay below the hooks: React needs the same hooks in the same order on each render,
  // also when the url arrives later.
  if (!video?.url) return null;
  // It sets the film's shape as well as the place of the words: at a width of 390 the film is 520
  // high with "option-1", and 390 high without.
  const isPortrait = type?.type === 'option-1';
  // Without attributes the texts are undefined and their elements are left out. The panel's link
  // has a text of its own and stays.
  const texts = type?.attributes ?? {};
  // The outer call binds an action while rendering, the inner function runs on the press. Calling
  // `followButton` directly in the JSX would follow the link during the render.
  const follow = (action?: ButtonAction) => () => followButton(action, onAction);
  return (
    <View>
      <StoryVideo
        video={{ url: video.url, previewUrl: thumbnail_image?.url }}
        isCurrent={isInView}
        hidesStalls
        minBufferMs={10_000}
        style={[styles.film, isPortrait && styles.portrait]}
      />
      {isPortrait ? (
        <View style={styles.foot}>
          {description ? (
            <HvnText face="medium" size="lg" color="white" style={onPicture}>
              {description}
            </HvnText>
          ) : null}
          {(texts.button_text_1 || texts.button_text_2) && (
            <View style={styles.buttons}>
              <FilmButton text={texts.button_text_1} onPress={follow(texts.action_1)} />
              <FilmButton text={texts.button_text_2} onPress={follow(texts.action_2)} isLight />
            </View>
          )}
          <FilmLink text={texts.button_text_3} onPress={follow(texts.action_3)} hasArrow />
        </View>
      ) : (
        <View style={styles.panel}>
          {texts.title ? (
            <HvnText face="medium" size="xl" color="white" accessibilityRole="header">
              {texts.title}
            </HvnText>
          ) : null}
          {texts.description ? (
            <HvnText color="border1" style={styles.description}>
              {texts.description}
            </HvnText>
          ) : null}
          <FilmLink text="VIEW COLLECTION" onPress={follow(texts.action)} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  film: { width: '100%', aspectRatio: 1 },
  // The words on it are light, and are there before it.
  portrait: { aspectRatio: 3 / 4, backgroundColor: color.bgBlack },
  foot: { position: 'absolute', bottom: 40, start: spacing.md, end: spacing.md, gap: spacing.md },
  buttons: { flexDirection: 'row', gap: spacing.base },
  panel: {
    gap: spacing.base,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.lg,
    backgroundColor: color.primaryBlack,
  },
  description: { lineHeight: getFontSize(21) },
});
