import { useTranslate } from '@plovista/app/theme/translations';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import type { StyleProp, ViewStyle } from 'react-native';
import { discLook } from '../product/pictures/DiscButton';
import { HeartIcon } from './HeartIcon';

export interface HeartToggleProps {
  isSaved: boolean;
  onPress: () => void;
  /** The product's. */
  title?: string;
  size?: number;
  /** The one that it has while the product is saved, and the other. */
  colors?: [saved: string, unsaved: string];
  /** Of the white disc that it stands on, if it does. */
  discSize?: number;
  style?: StyleProp<ViewStyle>;
}

/** A heart that is filled while a product is saved. */
export function HeartToggle({
  isSaved,
  onPress,
  title = '',
  size = 18,
  colors: [saved, unsaved] = ['#1B1B1B', '#A9AEB7'],
  discSize,
  style,
}: HeartToggleProps) {
  const translate = useTranslate();
  return (
    <AppTouchable
      accessibilityLabel={`${translate(isSaved ? 'Forget' : 'Save')} ${title}`.trim()}
      hitSlop={hitArea(discSize ?? size, discSize ?? size)}
      onPress={onPress}
      style={[discSize ? discLook(discSize) : null, style]}
    >
      <HeartIcon size={size} color={isSaved ? saved : unsaved} isFilled={isSaved} />
    </AppTouchable>
  );
}
