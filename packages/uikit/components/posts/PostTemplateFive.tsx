import { AppImage } from '@plovista/ui/base/images/AppImage';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { PressFrame } from '@plovista/ui/touchable/PressFrame';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { AuthorLine } from './AuthorLine';
import { type TextTileProps, wide } from './tile';

/** An article with its texts below a wide picture. */
export function PostTemplateFive({ attributes, data, title, onAction }: TextTileProps) {
  const { width } = useWindowDimensions();
  const { titleStyle, contentStyle } = attributes.styles ?? {};
  const size = { height: wide * width };
  return (
    <PressFrame attributes={attributes} onAction={onAction} style={styles.tile}>
      {data.image ? (
        <AppImage uri={data.image} accessible={false} style={size} />
      ) : (
        <View style={[styles.cover, size]} aria-hidden>
          <PlovistaText fontColor="#707070" style={styles.letter}>
            {[...(data.title ?? '')][0]}
          </PlovistaText>
        </View>
      )}
      <View style={styles.texts}>
        {data.category ? <PlovistaText category="highlighter1">{data.category}</PlovistaText> : null}
        <PlovistaText category="h1Heading" numberOfLines={2} style={titleStyle}>
          {title}
        </PlovistaText>
        {data.content ? (
          <PlovistaText numberOfLines={2} style={contentStyle}>
            {data.content}
          </PlovistaText>
        ) : null}
        <AuthorLine author={data.author} />
      </View>
    </PressFrame>
  );
}

const styles = StyleSheet.create({
  tile: { backgroundColor: '#FFFFFF' },
  cover: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#000000' },
  letter: { fontSize: 96, lineHeight: 112, fontWeight: 'bold', opacity: 0.36 },
  texts: { gap: 4, paddingHorizontal: 16, paddingTop: 8, paddingBottom: 14 },
});
