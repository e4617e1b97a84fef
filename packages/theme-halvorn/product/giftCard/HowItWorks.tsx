/*
 * Loads the steps of a gift card and draws them as a chain of pictures joined by dots, with a text
 * beside each. The card's metafield holds the ids, each id is loaded on its own, and readStep
 * turns the answer into a step or into nothing. The steps reach the state together, in the order
 * of the ids. Until then only the heading shows.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { type ProductRecord, readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { loadLookingForMore, type MetaobjectField } from '../../queries/loadLookingForMore';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { type Metafield, parseIds, readMetafield } from '../metafields';

const { color, spacing } = HvnStyleTokens;

type GiftCard = ProductRecord & { custom_how_it_works_steps?: Metafield };

interface Step {
  id: string;
  text: string;
  picture?: string;
}

/**
 * Returns a list of one or none, so that flat() drops entries without a text. A step without a
 * picture stays.
 */
function readStep(id: string, fields: MetaobjectField[] = []): Step[] {
  const text = fields.find(({ key }) => key === 'step_description')?.value;
  const picture = fields.find(({ key }) => key === 'image')?.reference?.image?.url;
  return text ? [{ id, text, picture }] : [];
}

/**
 * Hidden dots keep their room, so the first and last pictures stay as centred beside their texts
 * as the others. A single step is both first and last and shows no dots.
 */
const dots = [1, 2, 3, 4, 5];
const Dots = ({ isHidden }: { isHidden: boolean }) => (
  <View style={[styles.dots, isHidden && styles.hidden]}>
    {dots.map((dot) => (
      <View key={dot} style={styles.dot} />
    ))}
  </View>
);

/** How one gets and redeems a gift card, step by step. */
export function HowItWorks({ blockData }: BlockViewProps) {
  const [steps, setSteps] = useState<Step[]>([]);
  const card: GiftCard | undefined = readProduct(blockData)?.node;
  // Joined into a string because effects compare by identity: a new array with the same ids would
  // load the steps again.
  const ids = readMetafield(card?.custom_how_it_works_steps, parseIds, []).join();
  useEffect(() => {
    let isCurrent = true;
    const load = async (id: string) => readStep(id, await loadLookingForMore(id));
    // An empty string splits into [''], which the filter removes, so a card without ids ends with
    // no steps. Promise.all keeps the order of the ids whichever answers first, but a single
    // failure rejects them all and leaves the steps as they were.
    Promise.all(ids.split(',').filter(Boolean).map(load))
      .then((loaded) => isCurrent && setSteps(loaded.flat()))
      .catch((error) => logError('The steps of a gift card could not be loaded', error));
    // An answer for a former card is ignored once the ids change or the block goes away.
    return () => {
      isCurrent = false;
    };
  }, [ids]);

  return (
    <View style={styles.block}>
      <HvnText size="lg" face="medium" accessibilityRole="header">
        How it works ?
      </HvnText>
      {steps.map(({ id, text, picture }, place) => (
        <View key={id} style={styles.step}>
          <View style={styles.chain}>
            <Dots isHidden={place === 0} />
            {picture && <UrlImage uri={picture} style={styles.picture} resizeMode="contain" />}
            <Dots isHidden={place === steps.length - 1} />
          </View>
          <HvnText style={styles.text}>{text}</HvnText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { padding: spacing.md, gap: spacing.small },
  step: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  chain: { alignItems: 'center' },
  dots: { gap: 3, paddingVertical: 3 },
  dot: { width: 2, height: 2, borderRadius: 1, backgroundColor: color.textSemiLight },
  hidden: { opacity: 0 },
  picture: { width: 45, height: 45 },
  text: { flex: 1 },
});
