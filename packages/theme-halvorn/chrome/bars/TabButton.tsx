import { PlovistaImage } from '@plovista/app/images/PlovistaImage';
import type { TabBlock } from '@plovista/app/tabs/useTabBlocks';
import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { type AppStorage, useAppStorage } from '@plovista/core/state/appStorage';
import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import { isCart } from './tabRules';

const { color } = HvnStyleTokens;

const piecesInBag = ({ checkout }: AppStorage): number =>
  (checkout?.lineItems?.edges ?? []).reduce((sum, { node }) => sum + node.quantity, 0);

interface TabButtonProps {
  tab: TabBlock['attributes'];
  index: number;
  isActive: boolean;
  iconSize?: number;
  fontSize?: number;
  onPress: () => void;
}

/** A tab of either bar: its picture, with what is in the bag over that of the bag, and its name below. */
export function TabButton({ tab, index, isActive, iconSize = 20, fontSize = 11, onPress }: TabButtonProps) {
  const translate = useTranslate();
  const pieces = useAppStorage(piecesInBag);
  const { activeImage, defaultImage, iconName, title } = tab;
  const uri = (isActive ? activeImage : defaultImage)?.url;
  const nextUri = (isActive ? defaultImage : activeImage)?.url;
  const [isLoaded, setLoaded] = useState(false);
  useEffect(() => {
    // Those that show come first.
    if (isLoaded && nextUri) void Image.prefetch(nextUri);
  }, [isLoaded, nextUri]);
  // The app's own tabs, which show while the shop's are out of reach, bring a glyph and a title instead.
  const label = tab.label || (defaultImage ? '' : title);
  const name = translate(label || title || '');
  // The third one is wider than high.
  const size =
    index === 2 && !isCart(tab) ? { width: 36, height: 24 } : { width: iconSize, height: iconSize };
  return (
    <GuardedTouchable
      onPress={onPress}
      childDisable={isActive}
      accessibilityRole="tab"
      aria-selected={isActive}
      accessibilityLabel={isCart(tab) && pieces ? `${name}, ${pieces}` : name}
      style={styles.tab}
    >
      <View style={styles.picture}>
        {uri ? (
          <PlovistaImage
            source={{ uri }}
            priority="high"
            resizeMode="contain"
            onLoad={() => setLoaded(true)}
            style={[size, !isLoaded && styles.awaited]}
          />
        ) : (
          <Icon name={iconName} size={iconSize} color={color.black} />
        )}
        {isCart(tab) ? (
          <HvnText
            size={10}
            color={isActive ? 'white' : 'black'}
            allowFontScaling={false}
            style={styles.count}
          >
            {String(pieces)}
          </HvnText>
        ) : null}
      </View>
      {label ? (
        <HvnText size={fontSize} color="black" numberOfLines={1} allowFontScaling={false}>
          {label}
        </HvnText>
      ) : null}
    </GuardedTouchable>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1, minHeight: 48, alignItems: 'center', justifyContent: 'flex-end', gap: 4 },
  picture: { minHeight: 24, alignItems: 'center', justifyContent: 'center' },
  awaited: { borderRadius: 12, backgroundColor: color.brightGray },
  // In the body of the bag, below its handle.
  count: { position: 'absolute', bottom: 3 },
});
