import { CloseButton } from '@plovista/ui/buttons/CloseButton';
import { AppModal } from '@plovista/ui/modal/AppModal';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { PluginCustomiserWebView } from './PluginCustomiserWebView';

interface PluginCustomiserSheetProps extends ComponentProps<typeof PluginCustomiserWebView> {
  visible: boolean;
  close: () => void;
}

/** The customiser page over the whole screen. */
export const PluginCustomiserSheet = ({ visible, close, ...page }: PluginCustomiserSheetProps) => (
  <AppModal isVisible={visible} onClose={close} placement="full" label="Customiser">
    <PluginCustomiserWebView {...page} />
    <CloseButton onPress={close} size={20} color="#FFFFFF" style={styles.close} />
  </AppModal>
);

const styles = StyleSheet.create({
  close: { position: 'absolute', top: 8, end: 8, borderRadius: 22, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
});
