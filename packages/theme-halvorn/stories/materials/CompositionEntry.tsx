/*
 * Draws one group of fabrics: optional words, then its images as cards. The number of images
 * chooses the layout, and each card is told of that choice because it changes how the card looks.
 * The frame takes its style from the entry itself.
 */
import { entriesOf } from '@plovista/core/template/toList';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { CardStrip } from '../CardStrip';
import type { EntrySectionProps } from '../entriesPage';
import { Headline, Paragraph } from '../texts';
import { CompositionImageCard } from './CompositionImageCard';
import { type Composition, frameStyle } from './composition';

const { spacing } = HvnStyleTokens;

type CompositionEntryProps = Pick<EntrySectionProps<Composition>, 'item' | 'onAction' | 'scrollY'>;

/** Fabrics that belong together: one in large, several side by side. */
export function CompositionEntry({ item, onAction, scrollY }: CompositionEntryProps) {
  const { style, title, description } = item;
  const images = entriesOf(item.images);
  // Two or more images go into a strip, and a single one stands directly in the frame. With none,
  // `cards` is an empty array and draws nothing.
  const isFlatlist = images.length > 1;
  const cards = images.map((image, index) => (
    <CompositionImageCard
      key={index}
      item={image}
      isFlatlist={isFlatlist}
      onAction={onAction}
      scrollY={scrollY}
    />
  ));
  // The frame has no style when the entry's JSON can't be read. The words are left out as a whole
  // when both texts are missing, so their bottom margin leaves no gap above the cards.
  return (
    <View style={frameStyle(style)}>
      {title || description ? (
        <View style={styles.words}>
          {title ? <Headline>{title}</Headline> : null}
          {description ? <Paragraph style={styles.text}>{description}</Paragraph> : null}
        </View>
      ) : null}
      {isFlatlist ? <CardStrip gap={spacing.exMd}>{cards}</CardStrip> : cards}
    </View>
  );
}

const styles = StyleSheet.create({
  // As wide as the frame, wherever an editor has it align the rest.
  words: {
    alignSelf: 'stretch',
    gap: spacing.mini,
    marginHorizontal: spacing.md,
    marginBottom: spacing.xl,
  },
  text: { maxWidth: '80%' },
});
