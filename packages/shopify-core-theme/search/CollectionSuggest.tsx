import { valueAt } from '@plovista/core/dataSources/values';
import { ShopifyNavigation } from '@plovista/shopify/actions/navigation/ShopifyNavigation';
import type { PredictiveResults } from '@plovista/shopify/hooks/search/usePredictiveSearch';
import { useSearchResult } from '@plovista/shopify/hooks/search/useSearch';
import { AppImage } from '@plovista/ui/layout/AppImage';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Images } from '../images';
import { StartText } from '../text/StartText';

/** The collections that go with what the shopper types. */
export function CollectionSuggest() {
  const { predictiveSearchResult } = useSearchResult();
  return (
    <CollectionSuggestionStrip title="Collections" collections={predictiveSearchResult?.collections ?? []} />
  );
}

interface StripProps {
  title: string;
  collections: NonNullable<PredictiveResults['collections']>;
}

function CollectionSuggestionStrip({ title, collections }: StripProps) {
  if (collections.length === 0) return null;
  return (
    <View style={styles.strip}>
      <StartText size="md" fontFamily="medium" accessibilityRole="header" style={styles.title}>
        {title}
      </StartText>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.row}
      >
        {collections.map((collection) => (
          <Collection key={collection.title} {...collection} />
        ))}
      </ScrollView>
    </View>
  );
}

function Collection({ title, handle, image }: StripProps['collections'][number]) {
  const url = valueAt(image, 'url');
  return (
    <AppTouchable
      accessibilityLabel={title}
      onPress={() => void ShopifyNavigation.openCollection({ handle, pageTitle: title })}
      style={styles.collection}
    >
      {typeof url === 'string' && url ? (
        <UrlImage uri={url} resizeMode="cover" style={styles.picture} />
      ) : (
        <AppImage src={Images.box} accessible={false} style={styles.picture} />
      )}
      <ThemeText size="sm" color="#71717A" numberOfLines={1} style={styles.name}>
        {title}
      </ThemeText>
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  strip: { marginBottom: 16 },
  title: { paddingHorizontal: 16, marginBottom: 12 },
  row: { gap: 12, paddingHorizontal: 16 },
  collection: { width: 80, alignItems: 'center', gap: 6 },
  picture: { width: 60, height: 60, borderRadius: 30 },
  name: { maxWidth: 80, textAlign: 'center' },
});
