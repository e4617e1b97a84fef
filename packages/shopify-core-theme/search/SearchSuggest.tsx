import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { valueAt } from '@plovista/core/dataSources/values';
import { ShopifyNavigation } from '@plovista/shopify/actions/navigation/ShopifyNavigation';
import type { PredictiveResults } from '@plovista/shopify/hooks/search/usePredictiveSearch';
import { useSearchQuery, useSearchResult } from '@plovista/shopify/hooks/search/useSearch';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { StartText } from '../text/StartText';
import { MarkedText } from './MarkedText';
import { openResults } from './openResults';

const faded = '#A1A1AA';

/** What others search for and what the shop has, a line each. */
export function SearchSuggest() {
  const { predictiveSearchResult } = useSearchResult();
  const { setSearchQuery } = useSearchQuery();
  return <SearchSuggestionList {...predictiveSearchResult} onFill={setSearchQuery} />;
}

interface SearchSuggestionListProps extends Pick<PredictiveResults, 'queries' | 'products'> {
  /** Puts a text into the field, to go on typing. */
  onFill: (text: string) => void;
}

function SearchSuggestionList({ queries = [], products = [], onFill }: SearchSuggestionListProps) {
  const translate = useTranslate();
  return (
    <View style={styles.list}>
      {queries.map(({ text, styledText }) => (
        <View key={text} style={styles.line}>
          <Suggestion label={text} onPress={() => openResults(text)}>
            {styledText ? <MarkedText html={styledText} /> : undefined}
          </Suggestion>
          <AppTouchable
            accessibilityLabel={`${translate('Edit')}: ${text}`}
            onPress={() => onFill(text)}
            style={styles.end}
          >
            <FillIcon />
          </AppTouchable>
        </View>
      ))}
      {products.map(({ id, title, handle, images }) => {
        const url = valueAt(images, 'edges[0].node.url');
        const picture = typeof url === 'string' ? url : undefined;
        return (
          <View key={id} style={styles.line}>
            <Suggestion
              label={title}
              picture={picture}
              onPress={() => void ShopifyNavigation.openProduct({ handle })}
            />
            {!picture && (
              <View style={styles.end}>
                <FillIcon />
              </View>
            )}
          </View>
        );
      })}
    </View>
  );
}

interface SuggestionProps {
  label: string;
  picture?: string;
  onPress: () => void;
  /** Takes the place of the plain label. */
  children?: ReactNode;
}

const Suggestion = ({ label, picture, onPress, children }: SuggestionProps) => (
  <AppTouchable accessibilityLabel={label} onPress={onPress} style={styles.suggestion}>
    {picture ? (
      <UrlImage uri={picture} resizeMode="cover" style={styles.picture} />
    ) : (
      <View style={styles.icon}>
        <Icon name="search" size={18} color={faded} />
      </View>
    )}
    <View style={styles.text}>
      {children ?? (
        <StartText size="md" color="#212121" numberOfLines={1}>
          {label}
        </StartText>
      )}
    </View>
  </AppTouchable>
);

/** Points at the field, which begins where the text does. */
const FillIcon = () => <Icon name="arrow-up-left" size={18} color={faded} />;

const styles = StyleSheet.create({
  list: { marginBottom: 16 },
  line: { flexDirection: 'row', alignItems: 'center' },
  suggestion: {
    flex: 1,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingStart: 16,
    paddingEnd: 8,
  },
  picture: { width: 24, height: 24, borderRadius: 4 },
  icon: { width: 24, alignItems: 'center' },
  text: { flex: 1 },
  end: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});
