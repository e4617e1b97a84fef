import type { BlockViewProps } from '@plovista/app/types';
import type { ActionRecord } from '@plovista/core/types';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { GuardedTouchable } from './GuardedTouchable';
import { HvnText } from './HvnText';

const { color, spacing } = HvnStyleTokens;

interface HvnMediaCardAttributes {
  featureImg?: { url?: string; width?: number; height?: number };
  title?: string;
  content?: string;
  buttonText?: string;
  /** It stands off the screen's edges, with a shadow. */
  boxed?: boolean;
  /** The picture is shown whole. */
  keepAspectRatio?: boolean;
  plovistaAction?: ActionRecord;
}

/** A picture, what there is to say about it, and a button. */
export function HvnMediaCard({ attributes, onAction }: BlockViewProps<HvnMediaCardAttributes>) {
  const {
    featureImg,
    title,
    content,
    buttonText,
    boxed = true,
    keepAspectRatio,
    plovistaAction,
  } = attributes;
  const ratio = Number(featureImg?.width) / Number(featureImg?.height);
  const shape = keepAspectRatio && ratio > 0 ? { aspectRatio: ratio } : { height: 150 };
  return (
    <View style={[styles.card, boxed && styles.boxed]}>
      {featureImg?.url ? (
        <UrlImage
          uri={featureImg.url}
          resizeMode="cover"
          style={[styles.picture, shape, boxed && styles.roundedTop]}
        />
      ) : null}
      <View style={styles.line}>
        <View style={styles.texts}>
          <HvnText size="md" numberOfLines={2}>
            {title}
          </HvnText>
          {content ? (
            <HvnText size="mini" color="lightText" numberOfLines={3}>
              {content}
            </HvnText>
          ) : null}
        </View>
        {buttonText ? (
          <GuardedTouchable
            onPress={() => void (plovistaAction && onAction?.(plovistaAction))}
            hitSlop={hitArea(buttonHeight)}
            style={styles.button}
          >
            <HvnText size="mini">{buttonText}</HvnText>
          </GuardedTouchable>
        ) : null}
      </View>
    </View>
  );
}

const buttonHeight = 32;

const styles = StyleSheet.create({
  card: { backgroundColor: color.white },
  boxed: { margin: spacing.md, borderRadius: 8, boxShadow: '0 2px 8px #0000001F' },
  picture: { width: '100%' },
  roundedTop: { borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.base, padding: spacing.base },
  texts: { flex: 1, gap: spacing.nano },
  button: {
    height: buttonHeight,
    justifyContent: 'center',
    paddingHorizontal: spacing.base,
    borderWidth: 1,
    borderColor: color.dark,
    borderRadius: 4,
  },
});
