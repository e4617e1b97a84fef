import type { BlockViewProps } from '@plovista/app/types';
import { EmptyCartPicture, NotFoundPicture } from '@plovista/app/ui/emptyPictures';
import { dimensions } from '@plovista/app/ui/pageEngineStyles';
import { NavigationContext } from '@react-navigation/native';
import { type ComponentType, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemeText } from '../text/ThemeText';
import { AppTouchable } from '../touchable/AppTouchable';
import { hitArea } from '../touchable/hitArea';

export interface EmptyBlockAttributes {
  /** "empty-cart" or "not-found" have a picture. */
  type?: string;
  title?: string;
  description?: string;
  buttonText?: string;
}

const pictures: Record<string, ComponentType | undefined> = {
  'empty-cart': EmptyCartPicture,
  'not-found': NotFoundPicture,
};

type EmptyBlockProps = Partial<Pick<BlockViewProps<EmptyBlockAttributes>, 'attributes' | 'onAction'>>;

/** Fills the screen where there is nothing to show. */
export function EmptyBlock({ attributes = {}, onAction }: EmptyBlockProps) {
  const { type = '', title, description, buttonText = 'Continue Shopping' } = attributes;
  const Picture = Object.hasOwn(pictures, type) ? pictures[type] : undefined;
  // From the tab of an empty bag nothing leads back.
  const isTab = useContext(NavigationContext)?.getState()?.type === 'tab';
  return (
    <View style={styles.screen}>
      {Picture && (
        <View style={styles.picture}>
          <Picture />
        </View>
      )}
      {title ? (
        <ThemeText size="lg" fontFamily="medium" style={styles.title}>
          {title}
        </ThemeText>
      ) : null}
      {description ? (
        <ThemeText size="sm" color="#6B7280" style={styles.centered}>
          {description}
        </ThemeText>
      ) : null}
      {onAction && !isTab && type === 'empty-cart' && (
        <AppTouchable
          onPress={() => void onAction({ action: 'GO_BACK' })}
          hitSlop={hitArea(38)}
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        >
          <ThemeText fontFamily="medium" color="#ffffff">
            {buttonText}
          </ThemeText>
        </AppTouchable>
      )}
    </View>
  );
}

export default EmptyBlock;

const styles = StyleSheet.create({
  screen: {
    height: dimensions.fullHeight,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: '#FFFFFF',
  },
  picture: { transform: [{ translateY: -80 }] },
  title: { marginBottom: 6, textAlign: 'center' },
  centered: { textAlign: 'center' },
  button: {
    marginTop: 18,
    paddingHorizontal: 18,
    paddingVertical: 10,
    borderRadius: 6,
    backgroundColor: '#212121',
  },
  pressed: { opacity: 0.8 },
});
