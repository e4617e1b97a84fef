import { useExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import { isOn } from '@plovista/core/switches';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import type { ReactNode } from 'react';
import { StyleSheet, type TextStyle, View } from 'react-native';

interface StripSettings {
  blockTitle?: string;
  hide_block_title?: unknown;
  blockTitleStyle?: TextStyle;
}

interface BagStripProps {
  /** The extension that it belongs to, whose settings have a say in the title. */
  extension: string;
  title: string;
  children: ReactNode;
}

/** Around and between the cards. Some themes leave that to the strip; the cards of others bring more of their own. */
export const stripOfCards = { gap: 6, paddingStart: 4, paddingEnd: 12 };

/** What the shopper may want back, under a title. */
export function BagStrip({ extension, title, children }: BagStripProps) {
  const settings: StripSettings = useExtensionSettings(extension) ?? {};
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
