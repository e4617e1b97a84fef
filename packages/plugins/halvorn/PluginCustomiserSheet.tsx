import { KeptSheet } from '@plovista/theme-halvorn/customiser/KeptSheet';
import { CloseButton } from '@plovista/ui/buttons/CloseButton';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { PluginCustomiserWebView } from './PluginCustomiserWebView';

interface PluginCustomiserSheetProps extends ComponentProps<typeof PluginCustomiserWebView> {
  visible: boolean;
  close: () => void;
}

/** The customiser page over the whole screen. It stays as the shopper has left it while this is drawn. */
export const PluginCustomiserSheet = ({ visible, close, ...page }: PluginCustomiserSheetProps) => (
  <KeptSheet isVisible={visible} onBack={close} label="Customiser">
    <PluginCustomiserWebView {...page} />
    <CloseButton onPress={close} size={20} color="#FFFFFF" style={styles.close} />
  </KeptSheet>
);

const styles = StyleSheet.create({
  close: { position: 'absolute', top: 8, end: 8, borderRadius: 22, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
});
