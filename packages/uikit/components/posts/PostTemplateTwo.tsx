import { AppImage } from '@plovista/ui/base/images/AppImage';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { PressFrame } from '@plovista/ui/touchable/PressFrame';
import { StyleSheet, View } from 'react-native';
import type { PictureTileProps } from './tile';

/** The picture of an article, with the title at its foot. */
export const PostTemplateTwo = ({ data, title, onClick }: PictureTileProps) => (
  <PressFrame attributes={{}} onPress={onClick && (() => onClick(data.action))} label={title}>
    {data.image ? (
      <View style={styles.tile}>
        <AppImage uri={data.image} accessible={false} resizeMode="cover" style={StyleSheet.absoluteFill} />
        <View style={styles.shade}>
          <PlovistaText status="white" numberOfLines={3} style={[styles.title, data.styles?.titleStyle]}>
            {title}
          </PlovistaText>
        </View>
      </View>
    ) : null}
  </PressFrame>
);

const styles = StyleSheet.create({
  tile: { height: 250, borderRadius: 5, overflow: 'hidden' },
  shade: { flex: 1, justifyContent: 'flex-end', padding: 16, backgroundColor: 'rgba(52, 52, 52, 0.3)' },
  title: { fontSize: 24, lineHeight: 30 },
});
