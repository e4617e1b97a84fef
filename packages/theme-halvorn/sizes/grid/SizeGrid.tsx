import { useTranslate } from '@plovista/app/theme/translations';
import { logError } from '@plovista/core/log/developerLog';
import type { PageState } from '@plovista/core/state/pageState';
import { within } from '@plovista/platform/within';
import type { VariantEdge } from '@plovista/shopify/data/catalogue/productRecord';
import type { ChosenOptions } from '@plovista/shopify/hooks/options/choice';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import type { Garment } from '../garment';
import { createMeasurement } from '../profiles/createMeasurement';
import { keepPick } from '../profiles/keepPick';
import { Cells } from './Cells';
import { measurementOf } from './measurementOf';
import { type StaticSize, sizeOf, sizesToShow } from './productSizes';
import { SizeBand } from './SizeBand';

const { spacing } = HvnStyleTokens;

export interface SizeGridProps {
  product: { node: Garment };
  variants: VariantEdge[];
  /** What takes the place of sizes that the product does not have. */
  staticSizes: StaticSize[] | null;
  /** The variant that is chosen, whose stock is told. */
  variant?: VariantEdge;
  /** What is chosen besides the size: sizes of other colours do not show. */
  chosen?: ChosenOptions;
  sizeSelected?: string | null;
  /** Gets the picked size at once. Until the sizing service has been told, nothing can be bought. */
  setSizeSelected(size: string): void;
  setPageState: PageState['setState'];
  setSizeSaved?(isSaved: boolean): void;
  /** The product says of itself that it is ready to wear. */
  showReadyMadeTag?: boolean;
  /** It comes finished, so that its size goes by what is written on it. */
  isReadyMade?: boolean;
  fromModal?: boolean;
  /** Leads to where one's own measures are taken. */
  open?(): void;
}

const nouns: Readonly<Record<string, string>> = {
  pants: 'pant',
  'dress pants': 'pant',
  'neapolitan dress pants': 'pant',
  knitpants: 'pant',
  smartpants: 'pant',
  'linen pants': 'pant',
  't-shirts': 'Tshirt',
  jackets: 'jacket',
  'stretch denim': 'denim',
  'rigid denim': 'denim',
};

/** What a garment is called in a sentence, by its product type. */
export const nounFor = (productType = ''): string =>
  nouns[productType.toLowerCase()] ?? productType.toLowerCase();

/** The few that are left of what is chosen; nothing while there are enough. */
export function fewLeft(variant: VariantEdge | undefined): number | undefined {
  const count = variant?.node.quantityAvailable ?? 0;
  return variant && sizeOf(variant) && count >= 1 && count <= 4 ? count : undefined;
}

declare module '@plovista/core/state/pageState' {
  interface PageState {
    /** Whether a size that was tapped is being recorded. */
    selectSizeLoaded?: boolean;
  }
}

/** Milliseconds that the sizing service gets to hear of a size before the garment can be bought all the same. */
const patience = 4000;

/** The sizes that a garment comes in. The one that is tapped is remembered for the next garment of its kind. */
export function SizeGrid(props: SizeGridProps) {
  const { product, variants, staticSizes, variant, chosen, sizeSelected, fromModal, open } = props;
  const { setPageState, setSizeSelected, setSizeSaved } = props;
  const { showReadyMadeTag = false, isReadyMade = false } = props;
  const translate = useTranslate();
  const latest = useRef(0);
  const left = sizeSelected ? fewLeft(variant) : undefined;

  /** Of several taps the last one counts, whichever is answered first. */
  const pick = async (size: string) => {
    latest.current += 1;
    const tap = latest.current;
    setSizeSelected(size);
    setPageState((draft) => {
      draft.selectSizeLoaded = true;
    });
    const measurement = measurementOf(size, product.node, { isReadyMade, showReadyMadeTag });
    if (measurement) {
      keepPick(product.node, measurement);
      await within(patience, createMeasurement(measurement));
    } else logError('A size could not be recorded', 'The product has no type');
    if (tap !== latest.current) return;
    setPageState((draft) => {
      draft.selectSizeLoaded = false;
      if (measurement) draft.isSizeSaved = true;
    });
    if (!measurement) setSizeSaved?.(false);
  };

  return (
    <View>
      <Cells sizes={sizesToShow(variants, staticSizes, chosen)} selected={sizeSelected} onPick={pick} />
      <View style={styles.choice}>
        <SizeBand
          text={sizeSelected ? `${translate('Your Last Selected Size : ')}${sizeSelected}` : undefined}
        >
          {left !== undefined && (
            <HvnText size="small" face="medium" color="darkOrange">
              {`Hurry Only ${left} Left!`}
            </HvnText>
          )}
        </SizeBand>
      </View>
      {!fromModal && !showReadyMadeTag && (
        <View style={styles.invitation}>
          <HvnText size="small" color="textGray" style={styles.question}>
            {`Want a ${nounFor(product.node.productType)} tailored to your size?`}
          </HvnText>
          <GuardedTouchable onPress={open} style={styles.link} hitSlop={8}>
            <HvnText size="small" face="semiBold" style={styles.linkText}>
              ADD CUSTOM SIZE
            </HvnText>
          </GuardedTouchable>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  choice: { marginTop: spacing.base },
  invitation: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: spacing.small,
    marginTop: spacing.base,
  },
  question: { flexShrink: 1 },
  link: { minHeight: 44, justifyContent: 'center' },
  linkText: { textDecorationLine: 'underline' },
});
