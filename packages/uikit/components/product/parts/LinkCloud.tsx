import { entriesOf, type ListAttribute } from '@plovista/core/template/toList';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { View } from 'react-native';

export interface LinkCloudEntry {
  key?: string;
  category: string;
}

/** What a product belongs to. The names look like links, and lead nowhere. */
export function LinkCloud({
  attributes: { linkCloud },
}: {
  attributes: { linkCloud?: ListAttribute<LinkCloudEntry> };
}) {
  const { spacing } = usePvThemeState();
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', padding: spacing.base }}>
      {entriesOf(linkCloud).map(({ category }, index) => (
        <PlovistaText key={index} category="smallButtonText" status="primary">
          <PlovistaText category="smallButtonText" status="primary" style={underlined}>
            {category}
          </PlovistaText>
          {', '}
        </PlovistaText>
      ))}
    </View>
  );
}

const underlined = { textDecorationLine: 'underline' } as const;
