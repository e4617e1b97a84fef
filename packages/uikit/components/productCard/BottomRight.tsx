import { isTrueOrOne } from '@plovista/core/switches';
import type { CardStyles } from '@plovista/core-theme/productCard/cardProps';
import { HeartToggle } from '@plovista/core-theme/productCard/HeartToggle';
import type { Styles } from '@plovista/ui/base/theme/styles';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

interface BottomRightProps {
  wishList?: unknown;
  /** Whether the heart is filled. */
  addwish: boolean;
  setAddwish: (isSaved: boolean) => void;
  onSaved: (isSaved: boolean) => unknown;
  color: Pick<Styles['color'], 'dark' | 'demiDark'>;
  /** The size of the icon. */
  md?: number;
  /** The product's. */
  title?: string;
  styles?: StyleProp<ViewStyle>;
  __plovistaCustomStyles?: CardStyles;
}

/** Saves a product, from the lower corner of its picture. Its owner keeps the heart. */
export function BottomRight(props: BottomRightProps) {
  const { wishList, addwish, setAddwish, onSaved, color, md, title, styles } = props;
  if (!isTrueOrOne(wishList)) return null;
  const toggle = () => {
    setAddwish(!addwish);
    void onSaved(!addwish);
  };
  return (
    <HeartToggle
      isSaved={addwish}
      onPress={toggle}
      title={title}
      size={md}
      discSize={34}
      colors={[color.dark, color.demiDark]}
      style={[looks.corner, styles, props.__plovistaCustomStyles?.wish_list_icon_container]}
    />
  );
}

const looks = StyleSheet.create({ corner: { position: 'absolute', bottom: 8, end: 8 } });
