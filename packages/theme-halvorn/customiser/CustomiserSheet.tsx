import { CloseButton } from '@plovista/ui/buttons/CloseButton';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CustomiserWebView, type CustomiserWebViewProps } from './CustomiserWebView';
import { KeptSheet } from './KeptSheet';

interface CustomiserSheetProps extends Omit<CustomiserWebViewProps, 'onReady' | 'onFail'> {
  visible?: boolean;
  close: () => void;
  /** Whether the page stays as the shopper has left it, for the next time. */
  isKept?: boolean;
  /** Callers name it; the sheet turns with the phone by itself. */
  orientation?: string;
}

/** The retailer's customiser page over the whole screen. Once it stands there, its own controls close it. */
export function CustomiserSheet({
  visible = false,
  close,
  isKept = false,
  uri,
  onMessage,
  loadingConfig,
}: CustomiserSheetProps) {
  const [isReady, setReady] = useState(false);
  const page = (
    <>
      <CustomiserWebView uri={uri} onMessage={onMessage} loadingConfig={loadingConfig} onReady={setReady} />
      {!isReady && <CloseButton onPress={close} style={styles.close} testID="leave-customiser" />}
    </>
  );
  if (!isKept) {
    return (
      <AppModal isVisible={visible} outlivesPage onClose={close} placement="full" label="Customiser">
        {page}
      </AppModal>
    );
  }
  // A page that was left before it stood there is loaded anew.
  if (!visible && !isReady) return null;
  return (
    <KeptSheet isVisible={visible} onBack={close} label="Customiser">
      {page}
    </KeptSheet>
  );
}

const styles = StyleSheet.create({ close: { position: 'absolute', top: 8, end: 8 } });
