/*
 * Shows an optional picture, a heading and four buttons in two pairs. Three buttons hand a link to
 * `openLink`; the last one asks the app through `onAction` to open the page "OurStore".
 */
import type { BlockViewProps } from '@plovista/app/types';
import { openLink } from '@plovista/core/services/openLink';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { ContactButton } from './ContactButton';
import { ContactHeading } from './ContactHeading';

const { color, spacing } = HvnStyleTokens;

interface AlterationsRequestAttributes {
  image?: { url?: string };
  title?: string;
  /**
   * Serves twice: as the caption of the button and, behind `tel:`, as its link. "12 34" is shown
   * so and opens `tel:12 34`.
   */
  phone_number?: string;
  /** The address of a chat. */
  whatsapp_number?: string;
  /**
   * A bare address, as `mailto:` is put before it on press. The chat's address above gets no such
   * prefix and has to be a complete link.
   */
  email?: string;
}

/** How a shopper has a garment altered. */
export function AlterationsRequest({
  attributes: { image, title, phone_number, whatsapp_number = '', email = '' },
  onAction,
}: BlockViewProps<AlterationsRequestAttributes>) {
  // Only the picture and the heading depend on their attributes; the four buttons are drawn in any
  // case. Without an `onAction` a press on "VISIT STORE" does nothing.
  return (
    <View style={styles.section}>
      {image?.url ? <UrlImage uri={image.url} resizeMode="cover" style={styles.picture} /> : null}
      <View style={styles.words}>
        <ContactHeading maxWidth="70%">{title}</ContactHeading>
        <Pair>
          <ContactButton text={phone_number} onPress={() => openLink(`tel:${phone_number ?? ''}`)} />
          <Dot />
          <ContactButton text="WHATSAPP" onPress={() => openLink(whatsapp_number)} />
        </Pair>
        <Pair>
          <ContactButton text="EMAIL" onPress={() => openLink(`mailto:${email}`)} />
          <Dot />
          <ContactButton
            text="VISIT STORE"
            onPress={() => void onAction?.({ action: 'OPEN_INAPP_PAGE', pageId: 'OurStore' })}
          />
        </Pair>
      </View>
    </View>
  );
}

/**
 * The row may wrap, so a long caption moves the next button down instead of squeezing it.
 */
const Pair = ({ children }: { children: ReactNode }) => <View style={styles.pair}>{children}</View>;
const Dot = () => <View style={styles.dot} />;

/**
 * The picture's height follows from its width before it has loaded: 344 wide makes 400 high. In
 * `words` the vertical padding wins over the general one, whatever their order.
 */
const styles = StyleSheet.create({
  section: { borderTopWidth: 1, borderColor: color.brightGray },
  picture: { width: '100%', aspectRatio: 0.86 },
  words: { gap: spacing.lg, padding: spacing.md, paddingVertical: spacing.lg },
  pair: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: spacing.base },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: color.lightGray },
});
