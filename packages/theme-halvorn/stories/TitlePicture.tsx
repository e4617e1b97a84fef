import { useTranslate } from '@plovista/app/theme/translations';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { mediaOf, type ThemeSetting } from '../settings';

interface TitlePictureProps {
  /** The name of the setting that holds it. */
  setting: ThemeSetting;
  /** What it says. */
  title: string;
  style: StyleProp<ViewStyle>;
}

/** The title of a page as the retailer has drawn it, shown whole in a frame that the style gives. */
export function TitlePicture({ setting, title, style }: TitlePictureProps) {
  const translate = useTranslate();
  const { url } = mediaOf(setting);
  return (
    <View accessible accessibilityRole="header" accessibilityLabel={translate(title)} style={style}>
      {url ? <UrlImage uri={url} resizeMode="contain" style={styles.picture} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%' } });
