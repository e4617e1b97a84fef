/*
 * Loads the parts that a product's collections tell of and draws them as a row of tiles that
 * scrolls sideways, under an optional heading. An effect hands the collections to loadParts and
 * keeps the answer in state; until there is one with parts, nothing is drawn. A tile's button
 * opens the part's link in a web view.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { useSteady } from '@plovista/core/state/useSteady';
import { markFromOutside } from '@plovista/core/template/outside';
import { toList } from '@plovista/core/template/toList';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import { loadParts, type Part, type PartsOfProduct, type TellingCollection } from './loadParts';

const { color, spacing } = HvnStyleTokens;

interface PartsAttributes {
  /** Those that the product stands in. */
  collections?: TellingCollection[];
}

/** What makes a product: its cloth, its buttons, its seams. */
export function SomeOfItsParts({ attributes, onAction }: BlockViewProps<PartsAttributes>) {
  // The effect below runs again whenever this list is another object. A new list on each draw
  // would load the parts again after every setProduct, without end.
  const collections = useSteady(toList(attributes.collections));
  const [product, setProduct] = useState<PartsOfProduct>();
  useEffect(() => {
    // Each run of the effect has its own flag. An answer that arrives after the collections have
    // changed, or after the block is gone, is dropped and can't overwrite a newer one.
    let isCurrent = true;
    // The catch stands before the then, so a failure is logged and still reaches setProduct, which
    // clears the parts of earlier collections.
    loadParts(collections)
      .catch((error) => logError('The parts of a product could not be loaded', error))
      .then((loaded) => isCurrent && setProduct(loaded ?? undefined));
    return () => {
      isCurrent = false;
    };
  }, [collections]);
  // Covers loading, failure, collections that tell nothing and a list without parts. It has to
  // stay below the hooks, which must run on every draw.
  if (!product?.parts.length) return null;

  const { heading, subHeading, parts } = product;
  const open = ({ title, link: url }: Part) => {
    // The page is not always the shop's, and has no business with the app's actions.
    if (url) void onAction?.(markFromOutside({ action: 'OPEN_WEBVIEW', title, url }));
  };
  return (
    <View style={styles.block}>
      {heading ? (
        <HvnText role="heading" face="medium" size="lg" style={styles.text}>
          {heading}
        </HvnText>
      ) : null}
      {subHeading ? (
        <HvnText color="lightText" style={styles.text}>
          {subHeading}
        </HvnText>
      ) : null}
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tiles}>
        {parts.map((part) => (
          <PartTile key={part.id} part={part} onPress={() => open(part)} />
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * Draws just those pieces that the part has. The link text alone decides whether there is a
 * button; whether there is a link to open is checked on the press.
 */
function PartTile({ part, onPress }: { part: Part; onPress: () => void }) {
  const { title, content, picture, linkText } = part;
  return (
    <View style={styles.tile}>
      {picture ? <UrlImage uri={picture} resizeMode="contain" style={styles.picture} /> : null}
      {title ? <HvnText face="medium">{title}</HvnText> : null}
      {content ? (
        <HvnText size="mini" color="lightText">
          {content}
        </HvnText>
      ) : null}
      {linkText ? (
        <GuardedTouchable onPress={onPress} hitSlop={hitArea(buttonHeight)} style={styles.button}>
          <HvnText size="mini">{linkText}</HvnText>
        </GuardedTouchable>
      ) : null}
    </View>
  );
}

const tileWidth = 160;
/**
 * Shared by the button's height, its hit area and its radius: half of 32 is 16, which makes the
 * ends round.
 */
const buttonHeight = 32;

const styles = StyleSheet.create({
  block: { gap: spacing.small, paddingVertical: spacing.lg },
  text: { paddingHorizontal: spacing.md },
  tiles: { gap: 10, paddingHorizontal: spacing.md, paddingTop: spacing.nano },
  tile: { width: tileWidth, gap: spacing.mini },
  picture: { width: tileWidth, height: 190, borderRadius: 12 },
  button: {
    height: buttonHeight,
    alignSelf: 'flex-start',
    justifyContent: 'center',
    paddingHorizontal: spacing.base,
    borderWidth: 1,
    borderColor: color.dark,
    borderRadius: buttonHeight / 2,
  },
});
