import { useFilter } from '@plovista/core/hooks/drawing';
import { useExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import { isOn } from '@plovista/core/switches';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import type { ReactNode } from 'react';
import { StyleSheet, type TextStyle, View } from 'react-native';
import type { PlaceSettings } from './pageExtension';

interface StripSettings extends PlaceSettings {
  hide_block_on_cart?: boolean;
  blockTitle?: string;
  hide_block_title?: unknown;
  blockTitleStyle?: TextStyle;
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'reorder-items': StripSettings;
    'wishlist-product-scroller': StripSettings;
  }
}

interface BagStripProps {
  /** The extension that it belongs to, whose settings have a say in the title. */
  extension: 'reorder-items' | 'wishlist-product-scroller';
  title: string;
  children: ReactNode;
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** What is left free before the first card. Cards of the default theme bring most of it themselves. */
    'bag-strip-indent': (points: number) => number;
  }
}

/** The room around and between the cards. */
export const useStripOfCards = () => ({
  gap: 6,
  paddingStart: useFilter('bag-strip-indent', 4),
  paddingEnd: 12,
});

/** What the shopper may want back, under a title. */
export function BagStrip({ extension, title, children }: BagStripProps) {
  const settings = useExtensionSettings(extension) ?? {};
  return (
    <View style={styles.strip}>
      {!isOn(settings.hide_block_title) && (
        <ThemeText fontFamily="medium" style={[styles.title, settings.blockTitleStyle]}>
          {settings.blockTitle || title}
        </ThemeText>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { gap: 12, paddingVertical: 16 },
  title: { paddingHorizontal: 16, fontSize: 20, textAlign: 'left' },
});
