import { AppImage } from '@plovista/ui/base/images/AppImage';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { PressFrame } from '@plovista/ui/touchable/PressFrame';
import { StyleSheet, View } from 'react-native';
import { AuthorLine } from './AuthorLine';
import type { TextTileProps } from './tile';

/** An article in a line, with a small picture at its end. */
export const PostTemplateFour = ({ attributes, data, onAction }: Omit<TextTileProps, 'title'>) => (
  <PressFrame attributes={attributes} onAction={onAction} style={styles.line}>
    <View style={styles.texts}>
      {data.category ? <PlovistaText category="highlighter1">{data.category}</PlovistaText> : null}
      <PlovistaText category="h1Heading" numberOfLines={2} style={attributes.styles?.titleStyle}>
        {data.title}
      </PlovistaText>
      <AuthorLine author={data.author} />
    </View>
    {data.image ? <AppImage uri={data.image} accessible={false} style={styles.picture} /> : null}
  </PressFrame>
);

const styles = StyleSheet.create({
  line: {
    minHeight: 107,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    backgroundColor: '#FFFFFF',
  },
  texts: { flex: 1, gap: 4 },
  picture: { width: 100, height: 80 },
});
