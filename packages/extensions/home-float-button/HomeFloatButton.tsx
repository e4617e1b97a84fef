import { PlovistaImage } from '@plovista/app/images/PlovistaImage';
import type { BlockViewProps } from '@plovista/app/types';
import { useExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import type { ActionRecord } from '@plovista/core/types';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { StyleSheet, type ViewStyle } from 'react-native';
import type { PlaceSettings } from '../pageExtension';

interface FloatButtonSettings extends PlaceSettings {
  button_position?: string;
  /** From the upper or lower edge of the strip that it stands in. */
  verticalMargin?: number | string;
  image?: { url?: string };
  plovistaAction?: { plovistaAction?: ActionRecord };
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'home-float-button': FloatButtonSettings;
  }
}

const bottomRight = (margin: number): ViewStyle => ({ bottom: margin, end: 20 });

const corners: Record<string, (margin: number) => ViewStyle> = {
  topLeft: (margin) => ({ top: margin, start: 20 }),
  topRight: (margin) => ({ top: margin, end: 20 }),
  bottomLeft: (margin) => ({ bottom: margin, start: 20 }),
  bottomRight,
};

/** A picture that floats in a corner, and leads somewhere. */
export function HomeFloatButton({ onAction }: BlockViewProps) {
  const settings: FloatButtonSettings = useExtensionSettings('home-float-button') ?? {};
  const { button_position = '', verticalMargin = 20, image } = settings;
  const action = settings.plovistaAction?.plovistaAction;
  if (!image?.url) return null;
  const place = (Object.hasOwn(corners, button_position) && corners[button_position]) || bottomRight;
  return (
    <AppTouchable
      accessibilityLabel={action?.title}
      onPress={() => void (action && onAction?.(action))}
      style={({ pressed }) => [styles.button, place(Number(verticalMargin)), pressed && styles.pressed]}
    >
      <PlovistaImage source={{ uri: image.url }} resizeMode="contain" style={styles.picture} />
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  button: { position: 'absolute', zIndex: 1, width: 60, height: 60 },
  picture: { width: '100%', height: '100%' },
  pressed: { opacity: 0.8 },
});
