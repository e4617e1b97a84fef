import type { EvaluatedRecord } from '@plovista/app/attributes';
import { type ImageSourcePropType, type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import { AppImage } from '../layout/AppImage';
import { UrlImage } from '../layout/UrlImage';
import { ThemeText } from '../text/ThemeText';
import { AppTouchable } from '../touchable/AppTouchable';
import type { BasicTabsAttributes } from './basicTabsAttributes';

type TabImage = string | ImageSourcePropType;

interface BasicTabProps {
  label: string;
  leftIcon?: TabImage;
  rightIcon?: TabImage;
  isSelected: boolean;
  onPress: () => void;
  attributes: EvaluatedRecord<BasicTabsAttributes>;
}

/** One tab of the strip. */
export function BasicTab({ label, leftIcon, rightIcon, isSelected, onPress, attributes }: BasicTabProps) {
  const size = Number(attributes.titleIconSize ?? 16) || 16;
  const iconStyle = [
    { width: size, height: size, margin: 4 },
    isSelected ? attributes.titleIconActiveStyle : attributes.titleIconStyle,
  ];
  return (
    <AppTouchable
      accessibilityRole="tab"
      aria-selected={isSelected}
      onPress={onPress}
      style={[
        styles.tab,
        isSelected ? [styles.selected, attributes.activeTabStyle] : attributes.defaultTabStyle,
      ]}
    >
      <TabIcon image={leftIcon} style={iconStyle} />
      <ThemeText
        size="md"
        style={isSelected ? attributes.activeTabTextStyle : attributes.defaultTabTextStyle}
      >
        {label}
      </ThemeText>
      <TabIcon image={rightIcon} style={iconStyle} />
    </AppTouchable>
  );
}

function TabIcon({ image, style }: { image?: TabImage; style: StyleProp<ImageStyle> }) {
  if (!image) return null;
  return typeof image === 'string' ? (
    <UrlImage uri={image} resizeMode="contain" style={style} />
  ) : (
    <AppImage src={image} accessible={false} resizeMode="contain" style={style} />
  );
}

const styles = StyleSheet.create({
  tab: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 22,
    paddingVertical: 10,
  },
  selected: { backgroundColor: '#F5F5F5' },
});
