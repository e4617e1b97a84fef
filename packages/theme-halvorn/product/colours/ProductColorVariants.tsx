import type { BlockViewProps } from '@plovista/app/types';
import { log, logError } from '@plovista/core/log/developerLog';
import { NavigationAction } from '@plovista/shopify/actions/navigation/NavigationAction';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { parseIds } from '../metafields';
import { ColourStrip } from './ColourStrip';
import { ColourSwatch, SwatchRoom } from './ColourSwatch';
import { type ColourProduct, colourName, isSoldOut, swatchOf } from './colourProduct';
import { type ColourVariantItem, loadProducts } from './loadProducts';
import { coloursIn, OwnColours } from './OwnColours';
import { prefetchPictures } from './pictures';
import { reportColour } from './reportColour';

async function loadColours(ids: string): Promise<ColourVariantItem[]> {
  try {
    const colours = parseIds(ids);
    return colours.length > 0 ? await loadProducts(colours) : [];
  } catch (error) {
    logError('load data error', error);
    return [];
  }
}

/**
 * The colours of a garment, by the list of their ids; none while they are loaded, which happens whenever the screen
 * comes back into view.
 */
function useColours(ids: string | null | undefined): ColourVariantItem[] | undefined {
  const isFocused = useIsFocused();
  const [colours, setColours] = useState<ColourVariantItem[] | undefined>([]);
  useEffect(() => {
    if (!isFocused) return;
    setColours(ids ? undefined : []);
    if (!ids) {
      log('No productIds found');
      return;
    }
    let isCurrent = true;
    void loadColours(ids).then((loaded) => {
      if (!isCurrent) return;
      setColours(loaded);
      prefetchPictures(loaded);
    });
    return () => {
      isCurrent = false;
    };
  }, [ids, isFocused]);
  return colours;
}

/** Nothing is seen while the colours load, and yet what stands below them is in its place, also when they load again. */
const Room = ({ height }: { height: number }) => (
  <View
    style={[styles.room, { minHeight: height }]}
    aria-hidden
    importantForAccessibility="no-hide-descendants"
  >
    <ColourStrip>
      <SwatchRoom />
    </ColourStrip>
  </View>
);

/**
 * The colours of a garment: those to be chosen on this page, then those with pages of their own, each of which opens between
 * its siblings.
 */
export function ProductColorVariants(props: BlockViewProps) {
  const { blockData, onAction } = props;
  const shown: ColourProduct | undefined = readProduct(blockData)?.node;
  const hasOwn = coloursIn(shown).length > 1;
  const colours = useColours(shown?.custom_product_variants?.value);
  const [height, setHeight] = useState(0);
  if (!colours && !hasOwn) return <Room height={height} />;
  const onSale = (colours ?? []).filter(
    ({ id, product }) => !isSoldOut(product) && !(hasOwn && id === shown?.id),
  );
  if (onSale.length === 0 && !hasOwn) return null;

  const open = ({ product, productIds, pIndex }: ColourVariantItem) => {
    void onAction?.(
      NavigationAction.openSwipeProduct({
        initialItemQuery: { productHandle: product.handle },
        listDataSource: {
          source: 'shopify',
          methodName: 'products',
          params: { ids: productIds },
          mapping: { items: 'data.data.nodes' },
        },
        initialItem: { node: product },
        initialItemIndex: pIndex,
      }),
    );
    reportColour(product, shown?.title);
  };

  return (
    <ColourStrip onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      {hasOwn && <OwnColours {...props} />}
      {onSale.map((colour) => (
        <ColourSwatch
          key={colour.id}
          name={colourName(colour.product)}
          label={colour.product.title}
          picture={swatchOf(colour.product)}
          isShown={colour.id === shown?.id}
          onPress={() => open(colour)}
        />
      ))}
    </ColourStrip>
  );
}

const styles = StyleSheet.create({ room: { opacity: 0 } });
