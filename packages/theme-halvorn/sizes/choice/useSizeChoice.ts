import { usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import type { VariantEdge, VariantRecord } from '@plovista/shopify/data/catalogue/productRecord';
import type { ChosenOptions } from '@plovista/shopify/hooks/options/choice';
import omit from 'lodash/omit';
import { useEffect, useEffectEvent } from 'react';
import { measuresKey } from '../../bag/rules/lineAttributes';
import { useSizoraResponse } from '../../cache';
import { type Garment, isReadyToWear, savedDesignTypeOf } from '../garment';
import { labelOfSaved, type StaticSize, sizeOf, variantOfSize } from '../grid/productSizes';
import type { FitProfile } from '../profiles/fitProfile';
import { fetchSizoraRecommendedSize } from '../profiles/isSizoraSaved';

/** The line of the bag that the shopper came to change. */
export interface EditedLine {
  selectedOptions: NonNullable<VariantRecord['selectedOptions']>;
  /** A garment that is sewn to measure has its size here. */
  attributes: { key: string; value?: string | null }[];
}

/** What the page knows of its choice. It outlives the views, for a quick view that is opened again. */
interface SizeMemory {
  productId: string;
  productType?: string;
  /** The saved size as it was when it was last looked at. */
  saved: string;
  isOwnChoice: boolean;
}

declare module '@plovista/core/state/pageState' {
  interface PageState {
    selectedSize?: string | null;
    recommendedSize?: string | null;
    /** The profile that is saved for garments of this kind. */
    fitsProfile?: FitProfile | null;
    sizeMemory?: SizeMemory;
  }
}

interface SizeChoiceProps {
  garment: Garment;
  variants: VariantEdge[];
  staticSizes: StaticSize[] | null;
  line?: EditedLine;
  /** What is chosen of the product's options, and how to change that. */
  chosen?: ChosenOptions;
  setOption(name: string, value: string): void;
  /** Whether the shopper is being measured. */
  isBeingMeasured: boolean;
  setSizeSaved(isSaved: boolean): void;
}

/**
 * The size of a product's page. It begins with the one that is saved for such garments, or with that of the line that is
 * being changed. What the shopper picks stays, whatever is loaded later, until they are measured anew.
 */
export function useSizeChoice(props: SizeChoiceProps) {
  const { garment, variants, staticSizes, line, chosen, setOption, isBeingMeasured, setSizeSaved } = props;
  const pageState = usePageStateApi();
  const selectedSize = usePageState((state) => state.selectedSize);
  const profile = usePageState((state) => state.fitsProfile);
  const wantsStandardSize = usePageState((state) => state.wantsStandardSize === true);
  const response = useSizoraResponse();
  const memory = () => pageState.getState().sizeMemory;
  const remember = (change: Partial<SizeMemory>) => {
    const { id: productId, productType } = garment;
    const first = { productId, productType, saved: '', isOwnChoice: Boolean(line) };
    pageState.getState().setPageStateVar('sizeMemory', { ...(memory() ?? first), ...change });
  };
  const variant = variantOfSize(variants, chosen);
  /** The profile of a garment that is made to the shopper's own measures. */
  const ownMeasures = (fit: FitProfile | null | undefined) =>
    !isReadyToWear(garment) && fit?.type === 'CUSTOM' ? fit : undefined;

  const select = (size: string) => {
    pageState.getState().setPageState({ recommendedSize: size, selectedSize: size, isSizeSaved: true });
    setSizeSaved(true);
    setOption('Size', size);
  };

  const clear = () => {
    pageState.getState().setPageState({ recommendedSize: null, selectedSize: null, isSizeSaved: false });
    setSizeSaved(false);
  };

  const takeFromLine = ({ selectedOptions, attributes }: EditedLine) => {
    for (const { name, value } of selectedOptions) setOption(name, value);
    const told = attributes.find(({ key }) => key === '_Shirt Size?' || key === '_Size?')?.value;
    const size =
      sizeOf({ node: { selectedOptions } }) ??
      (told ? labelOfSaved(told.toUpperCase(), variants, staticSizes) : undefined);
    if (size) select(size);
  };

  // A garment of another type has other sizes.
  const begin = useEffectEvent(() => {
    const { productType } = garment;
    const before = memory();
    if (before && before.productType === productType) {
      setSizeSaved(pageState.getState().isSizeSaved === true);
      return;
    }
    remember({ productType });
    clear();
    // A page may know little of its product at first.
    if (line && !before?.productType) takeFromLine(line);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: it begins anew with each type
  useEffect(() => begin(), [garment.productType]);

  const lookUp = useEffectEvent(() => {
    if (line && isReadyToWear(garment)) return;
    const found = fetchSizoraRecommendedSize(garment.productType ?? '', savedDesignTypeOf(garment));
    const result = wantsStandardSize && ownMeasures(found?.fitProfiles) ? null : found;
    const saved = JSON.stringify(result);
    const before = memory();
    const isSameProduct = before?.productId === garment.id;
    if (isSameProduct && before.saved === saved) return;
    const isOwnChoice = isSameProduct ? before.isOwnChoice : Boolean(line);
    remember({ productId: garment.id, saved, isOwnChoice });

    const page = pageState.getState();
    page.setPageStateVar('fitsProfile', result?.fitProfiles ?? null);
    // While a size is being recorded, the answer may tell of one that was tapped before.
    if (isOwnChoice || page.selectSizeLoaded === true) return;
    const label = result && labelOfSaved(result.size, variants, staticSizes);
    // To one's own measures a garment is made in any size, and none of the list is offered.
    const size = label ?? (ownMeasures(result?.fitProfiles) && result?.size);
    if (size) select(size);
    else if (isSameProduct) clear();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: these decide what is saved for the garment
  useEffect(() => lookUp(), [garment.id, response, wantsStandardSize]);

  const noteVariant = useEffectEvent(() => {
    if (variant) {
      pageState.getState().setPageStateVar('variant', { ...variant, variationSelected: chosen ?? {} });
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the choice is noted with the variant that it leads to
  useEffect(() => noteVariant(), [garment.id, variant, chosen?.Size]);

  // A garment may not come in every size in each of its colours.
  const isSizeGone =
    !ownMeasures(profile) &&
    Boolean(selectedSize) &&
    selectedSize === chosen?.Size &&
    variants.filter(sizeOf).length > 1 &&
    variant !== undefined &&
    sizeOf(variant) !== selectedSize;
  const askAnew = useEffectEvent(() => clear());
  useEffect(() => {
    if (isSizeGone) askAnew();
  }, [isSizeGone]);

  const forget = useEffectEvent(() => remember({ isOwnChoice: false }));
  useEffect(() => {
    if (isBeingMeasured) forget();
  }, [isBeingMeasured]);

  return {
    variant,
    selectedSize,
    madeToMeasure: ownMeasures(profile),
    pick(size: string) {
      remember({ isOwnChoice: true });
      pageState.getState().setState((draft) => {
        draft.selectedSize = size;
        // They may be left from an add that failed.
        draft.productAttributes = omit(draft.productAttributes, measuresKey);
      });
      setOption('Size', size);
    },
  };
}
