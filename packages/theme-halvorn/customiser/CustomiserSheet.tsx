import { CloseButton } from '@plovista/ui/buttons/CloseButton';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { InModal } from '@plovista/ui/modal/InModal';
import { useContext, useState } from 'react';
import { StyleSheet } from 'react-native';
import { CustomiserWebView, type CustomiserWebViewProps } from './CustomiserWebView';
import { KeptSheet } from './KeptSheet';

interface CustomiserSheetProps extends Omit<CustomiserWebViewProps, 'onReady' | 'onFail'> {
  visible?: boolean;
  close: () => void;
  /** Whether the page stays as the shopper has left it, for the next time. In a modal it can't: that lies over it. */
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
  const isInModal = useContext(InModal);
  const [isReady, setReady] = useState(false);
  const leave = () => {
    setReady(false);
    close();
  };
  const page = (
    <>
      <CustomiserWebView uri={uri} onMessage={onMessage} loadingConfig={loadingConfig} onReady={setReady} />
      {!isReady && <CloseButton onPress={leave} style={styles.close} testID="leave-customiser" />}
    </>
  );
  return isKept && !isInModal ? (
    <KeptSheet isVisible={visible} label="Customiser">
      {page}
    </KeptSheet>
  ) : (
    <AppModal isVisible={visible} outlivesPage onClose={leave} placement="full" label="Customiser">
      {page}
    </AppModal>
  );
}

const styles = StyleSheet.create({ close: { position: 'absolute', top: 8, end: 8 } });
