/*
 * Builds the top of the collection's story: a title and text over a banner picture, a picture of
 * books, a headline, a button and the strip of mills. Pictures come from the settings during
 * render and are left out when they have no address. Both ways out, the store button and the
 * mills, go through one helper that sends a page id to `onAction`.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet, View } from 'react-native';
import { mediaOf } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { AboutUSContactButton } from '../AboutUSContactButton';
import { TitlePicture } from '../TitlePicture';
import { Headline, Muted, Paragraph } from '../texts';
import { MillsMarque } from './MillsMarque';

const { dimensions, spacing } = HvnStyleTokens;
const { fullWidth } = dimensions;

/** The opening: the collection's name over a picture, the books of its fabrics, and the mills that weave them. */
export function HeroBanner({ onAction }: Pick<BlockViewProps, 'onAction'>) {
  const banner = mediaOf('gentleman_cut_hero_banner').url;
  const books = mediaOf('gentleman_cut_books_image').url;
  // Takes a page id and returns the press handler, so calling it during render opens nothing.
  // `open('OurStore')` gives a function that sends that id when pressed, or does nothing if there
  // is no `onAction`.
  const open = (pageId: string) => () => void onAction?.({ action: 'OPEN_INAPP_PAGE', pageId });
  // The banner picture comes first and is positioned absolutely, so the title and text lie over it
  // and it takes no room in the layout.
  return (
    <View style={styles.section}>
      <View style={styles.banner}>
        {banner ? <UrlImage uri={banner} resizeMode="contain" style={StyleSheet.absoluteFill} /> : null}
        <TitlePicture setting="gentleman_cut_logo" title="Gentleman’s Cut" style={styles.title} />
        <Paragraph color="white" style={styles.text}>
          Our stores’ best-selling fabrics, from renowned mills, tailored by local masters.
        </Paragraph>
      </View>
      <View style={styles.books}>
        {books ? <UrlImage uri={books} resizeMode="contain" style={styles.filling} /> : null}
      </View>
      <Headline style={styles.centred}>
        <Muted>1000+</Muted>
        {' Fabrics\nAvailable In Stores'}
      </Headline>
      <AboutUSContactButton
        text="FEEL THE LUXURY IN PERSON"
        onPress={open('OurStore')}
        containerStyle={styles.button}
      />
      <MillsMarque onPress={open('OurMillsDetails')} />
    </View>
  );
}

/**
 * The banner and the books have heights of their own, so nothing below them moves when a picture
 * is missing. With a full width of 390 they are 650 and 325 high.
 */
const styles = StyleSheet.create({
  section: { paddingBottom: 40 },
  banner: { alignItems: 'center', width: '100%', height: fullWidth / 0.6 },
  title: { width: fullWidth / 1.1, height: fullWidth / 4.93, marginTop: 58 },
  text: { maxWidth: '75%', marginTop: spacing.md, textAlign: 'center' },
  books: { width: '100%', height: fullWidth / 1.2 },
  filling: { width: '100%', height: '100%' },
  centred: { marginTop: spacing.lg, textAlign: 'center' },
  button: { alignSelf: 'center' },
});
