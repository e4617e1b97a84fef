import { CachedPicture } from '@plovista/app/images/CachedPicture';
import type { OnAction } from '@plovista/app/types';
import type { ActionRecord } from '@plovista/core/types';
import { choiceState } from '@plovista/ui/selection/choiceState';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

export interface CategoryTileAttributes {
  title?: string;
  image?: { url?: string };
  plovistaAction?: ActionRecord;
}

interface CategoryTileProps extends CategoryTileAttributes {
  /** It leads to the list that the shopper looks at; nothing where there is no such list. */
  isActive?: boolean;
  onAction?: OnAction;
}

function titleColor({ title, isActive }: CategoryTileProps): string {
  if (title === 'Sale') return 'pink';
  return isActive ? 'primaryBlack' : '#5B5B5BCC';
}

/** A category as a round picture. */
export function CategoryTile(props: CategoryTileProps) {
  const { title, image, plovistaAction, isActive = false, onAction } = props;
  const { width } = useWindowDimensions();
  const size = width / 7;
  const circle = { width: size, height: size, borderRadius: size / 2 };
  return (
    <GuardedTouchable
      onPress={() => void (plovistaAction && onAction?.(plovistaAction))}
      {...choiceState(isActive)}
      style={styles.tile}
    >
      <View style={[styles.circle, circle, isActive && styles.active]}>
        <CachedPicture
          source={image?.url}
          accessibilityLabel=""
          contentFit="contain"
          priority="normal"
          cachePolicy="memory-disk"
          style={styles.picture}
        />
      </View>
      <HvnText size="nano" color={titleColor(props)}>
        {title}
      </HvnText>
    </GuardedTouchable>
  );
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center', gap: spacing.mini },
  circle: { borderWidth: 1, borderColor: '#5B5B5B1A', backgroundColor: '#F6F6F6', overflow: 'hidden' },
  active: { borderColor: color.primaryBlack },
  picture: { width: '100%', height: '100%' },
});
