/*
 * Shows a block's lettering as a picture, if it has an address, and below it a description set to
 * the end side. With no address the description stands alone and no gap is left above it.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';

const { getFontSize, spacing } = HvnStyleTokens;

interface ContactPageTitleAttributes {
  /** Lettering. */
  image?: { url?: string };
  description?: string;
}

/** Heads the page on which shoppers find the retailer. */
export function ContactPageTitle({
  attributes: { image, description },
}: BlockViewProps<ContactPageTitleAttributes>) {
  return (
    <View style={styles.section}>
      {image?.url ? <UrlImage uri={image.url} resizeMode="stretch" style={styles.picture} /> : null}
      <HvnText color="lightText" style={styles.description}>
        {description}
      </HvnText>
    </View>
  );
}

/**
 * The picture takes 100 / 1.12 = about 89% of the section's width, and its height follows from
 * 3.43 / 1.12 = about 3.06, so a picture of another shape is stretched.
 */
const styles = StyleSheet.create({
  section: { gap: spacing.md, paddingTop: 104 },
  picture: { width: `${100 / 1.12}%`, aspectRatio: 3.43 / 1.12 },
  description: {
    alignSelf: 'flex-end',
    maxWidth: '62%',
    paddingEnd: spacing.md,
    lineHeight: getFontSize(21),
  },
});
