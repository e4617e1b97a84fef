/*
 * Shows a web page in a bottom sheet with a round close button above it. The parent owns the
 * visibility: the button and the sheet both call `close`, and the sheet goes away once `visible`
 * changes. A missing or empty `uri` gives an empty-state block in place of the web view.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { EmptyBlock } from '@plovista/ui/empty/EmptyBlock';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { StyleSheet, View } from 'react-native';
import { ProgressBarWebview } from './ProgressBarWebview';

interface ModalWebviewProps {
  visible: boolean;
  close: () => void;
  /** Without one, the sheet says that there is nothing to see. */
  uri?: string;
}

/** A web page in a sheet over the app's own. */
export function ModalWebview({ visible, close, uri }: ModalWebviewProps) {
  const translate = useTranslate();
  return (
    <AppModal isVisible={visible} onClose={close} placement="bottom" gap={48} cornerRadius={8}>
      <AppTouchable accessibilityLabel={translate('Close')} onPress={close} style={styles.close}>
        <View style={styles.disc}>
          <Icon name="x" size={18} color="#FFFFFF" />
        </View>
      </AppTouchable>
      {uri ? (
        <ProgressBarWebview uri={uri} />
      ) : (
        <EmptyBlock attributes={{ type: 'not-found', title: 'No items' }} />
      )}
    </AppModal>
  );
}

/**
 * The padding brings the touch target to 30 + 2 * 7 = 44 points, while only the disc of 30 is
 * seen. Its radius is half its side, which makes it a circle.
 */
const styles = StyleSheet.create({
  close: { alignSelf: 'flex-end', padding: 7, margin: 4 },
  disc: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
});
