import { useTranslate } from '@plovista/app/theme/translations';
import { logError } from '@plovista/core/log/developerLog';
import type { ListAttribute } from '@plovista/core/template/toList';
import { HeartIcon } from '@plovista/core-theme/productCard/HeartIcon';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import type { KitViewProps } from '@plovista/ui/types';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LayoutIcon } from '../controls/LayoutIcon';
import type { SwiperEntry } from './entries';
import { ImageSwiper } from './ImageSwiper';

declare module '@plovista/core/hooks/points' {
  interface Actions {
    /** Tells whether the shopper has saved a product. The app has no handler for it: a shop brings its own. */
    CHECK_ITEM_SAVED: { params: { id?: string } };
  }
}

interface ZoomableImageProps
  extends KitViewProps<{
    imageList?: ListAttribute<SwiperEntry>;
    index?: number | string;
    /** Whether the product is saved, as far as the page knows. */
    saved?: boolean;
  }> {
  /** The product. */
  data?: { id?: string };
}

/** Pictures on a dark ground, and a heart if the shopper has saved the product. */
export function ZoomableImage({ attributes, data, onAction, onPress }: ZoomableImageProps) {
  const { color, spacing } = usePvThemeState();
  const translate = useTranslate();
  const [isSaved, setSaved] = useState(attributes.saved === true);
  const ask = useEffectEvent((id: string | undefined) =>
    onAction?.({ action: 'CHECK_ITEM_SAVED', params: { id } }),
  );
  useEffect(() => {
    if (!data) return;
    let isCurrent = true;
    const keep = (answer: unknown) => {
      if (isCurrent && answer !== undefined) setSaved(Boolean(answer));
    };
    ask(data.id)?.then(keep, (error) => logError('Nobody knows whether a product is saved', error));
    return () => {
      isCurrent = false;
    };
  }, [data]);

  return (
    <View style={[styles.ground, { backgroundColor: `${color.dark}CC` }]}>
      <ImageSwiper
        attributes={{ index: attributes.index, imageList: attributes.imageList, showsButtons: true }}
      />
      <View style={[styles.corner, { bottom: spacing.base, end: spacing.base }]}>
        {isSaved && (
          <View accessible accessibilityRole="image" accessibilityLabel={translate('Saved')}>
            <HeartIcon size={24} color={color.danger} isFilled />
          </View>
        )}
        <LayoutIcon attributes={{ iconName: 'x', overlay: true }} onPress={onPress} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1 },
  corner: { position: 'absolute', flexDirection: 'row', alignItems: 'center', gap: 8 },
});
