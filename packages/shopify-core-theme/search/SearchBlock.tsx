import { useFieldAlign } from '@plovista/app/theme/layoutDirection';
import { createStyleSheet, useStyles } from '@plovista/app/theme/styleSheet';
import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { usePredictiveSearch } from '@plovista/shopify/hooks/search/usePredictiveSearch';
import { useSearchQuery } from '@plovista/shopify/hooks/search/useSearch';
import { noFocusRing } from '@plovista/ui/inputs/noFocusRing';
import { styles as scale } from '@plovista/ui/styles';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { useEffect, useRef } from 'react';
import { ActivityIndicator, TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { openResults } from './openResults';

/** The page is white with any theme. */
const ink = '#212121';

const isBlank = (text: string) => text.trim() === '';

/** The search page's header: what is typed here is what the other blocks of the page suggest something for. */
export function SearchBlock({ onAction }: BlockViewProps) {
  const { searchQuery, setSearchQuery } = useSearchQuery();
  const { isLoading } = usePredictiveSearch(searchQuery);
  return (
    <SearchInputBar text={searchQuery} onChange={setSearchQuery} isLoading={isLoading} onAction={onAction} />
  );
}

interface SearchInputBarProps extends Pick<BlockViewProps, 'onAction'> {
  text: string;
  onChange: (text: string) => void;
  isLoading: boolean;
}

function SearchInputBar({ text, onChange, isLoading, onAction }: SearchInputBarProps) {
  const { styles } = useStyles(styleSheet);
  const translate = useTranslate();
  const textAlign = useFieldAlign();
  const { top } = useSafeAreaInsets();
  const input = useRef<TextInput>(null);

  useEffect(() => {
    const timer = setTimeout(() => input.current?.focus(), 100);
    return () => clearTimeout(timer);
  }, []);

  const search = () => {
    if (!isBlank(text)) return openResults(text);
    const title = 'Please enter a search query to proceed';
    void onAction?.({ action: 'SHOW_MESSAGE', params: { title } });
  };
  const clear = () => {
    onChange('');
    input.current?.focus();
  };

  return (
    <View style={[styles.bar, { marginTop: top }]}>
      <AppTouchable
        accessibilityLabel={translate('Back')}
        onPress={() => void onAction?.({ type: 'GO_BACK' })}
        style={styles.button}
      >
        <Icon name="arrow-left" size={22} color={ink} />
      </AppTouchable>
      <TextInput
        ref={input}
        value={text}
        onChangeText={onChange}
        onSubmitEditing={search}
        placeholder={translate('Search for products, brands etc.')}
        placeholderTextColor="#71717A"
        accessibilityLabel={translate('Search for products, brands etc.')}
        returnKeyType="search"
        autoCorrect={false}
        style={[styles.input, { textAlign }]}
      />
      {isLoading && (
        <ActivityIndicator size="small" color={ink} accessibilityLabel={translate('Searching')} />
      )}
      {text !== '' && (
        <AppTouchable accessibilityLabel={translate('Clear')} onPress={clear} style={styles.button}>
          <Icon name="x" size={20} color={ink} />
        </AppTouchable>
      )}
    </View>
  );
}

const styleSheet = createStyleSheet(({ colors }) => ({
  bar: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 4,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator,
  },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  input: {
    flex: 1,
    minWidth: 0,
    height: 46,
    paddingHorizontal: 4,
    fontFamily: scale.fontFamily.regular,
    fontSize: 16,
    color: ink,
    ...noFocusRing,
  },
}));
