import { catchSecondTap, noteTap } from '@plovista/app/navigation/SecondTapShield';
import { useTranslate } from '@plovista/app/theme/translations';
import { takeBrowserBack } from '@plovista/platform/browserBack';
import { isRecent } from '@plovista/platform/isRecent';
import { KeyboardRoom } from '@plovista/platform/KeyboardRoom';
import { modalFrame } from '@plovista/platform/modalFrame';
import { type ReactNode, useContext, useEffect, useEffectEvent, useState } from 'react';
import { type GestureResponderEvent, Modal, Pressable, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SnackbarHost } from '../base/message/Snackbar';
import { InModal, type ModalWindow } from './InModal';
import { OverModals } from './OverModals';
import { SheetHandle } from './SheetHandle';
import { useIsInFront } from './useIsInFront';

export interface AppModalProps {
  isVisible?: boolean;
  /** What is made in it would be lost if it went with its page, so it stays while another screen opens. */
  outlivesPage?: boolean;
  /** A press beside the content, which is handed over, a swipe down or the phone's own way back. */
  onClose: (pressBeside?: GestureResponderEvent) => void;
  /** False if the phone's own way back leaves it open. */
  closesOnBack?: boolean;
  /** A dialog in the middle, a sheet at the lower edge, or all of the screen. */
  placement?: 'center' | 'bottom' | 'full';
  /** What screen readers call it. */
  label?: string;
  /** Gives a sheet a handle to draw it down by. */
  swipeToClose?: boolean;
  /** Lets a sheet fill the screen but for this much at the top. */
  gap?: number;
  /** Rounds the upper corners of a sheet. */
  cornerRadius?: number;
  /** Of all but a dialog. */
  backgroundColor?: string;
  /** How dark the page behind is, from 0 to 1. */
  dim?: number;
  children?: ReactNode;
}

/**
 * Shows something over the page, clear of the phone's edges, until it is answered or closed. While another screen lies
 * over the page, it goes with it.
 */
export function AppModal({ isVisible = false, outlivesPage = false, ...props }: AppModalProps) {
  const isInFront = useIsInFront();
  return isVisible && (isInFront || outlivesPage) ? <OpenModal {...props} /> : null;
}

function OpenModal({
  onClose,
  closesOnBack = true,
  placement = 'center',
  label,
  swipeToClose = false,
  gap,
  cornerRadius = 0,
  backgroundColor = '#FFFFFF',
  dim = 0.5,
  children,
}: Omit<AppModalProps, 'isVisible' | 'outlivesPage'>) {
  const { top, bottom } = useSafeAreaInsets();
  const translate = useTranslate();
  const overModals = useContext(OverModals);
  const size = gap === undefined ? styles.asHighAsContent : { flex: 1, marginTop: gap };
  const corners = { borderTopStartRadius: cornerRadius, borderTopEndRadius: cornerRadius };
  const frames = {
    center: [styles.dialog, appearing],
    bottom: [styles.sheet, size, corners, { paddingBottom: bottom, backgroundColor }, rising],
    full: [styles.full, { paddingTop: top, paddingBottom: bottom, backgroundColor }, rising],
  };
  const clear = {
    paddingTop: placement === 'full' ? 0 : top,
    paddingBottom: placement === 'center' ? bottom : 0,
  };
  // Beneath it stands what a second tap on its buttons would hit.
  useEffect(() => catchSecondTap, []);
  const [modal] = useState<ModalWindow>(() => ({}));
  const close = () => onClose();
  const goBack = () => {
    if (modal.onBack) modal.onBack();
    else if (closesOnBack) close();
  };
  useBrowserBack(closesOnBack ? close : undefined);
  return (
    <Modal {...modalFrame} transparent onRequestClose={goBack} statusBarTranslucent animationType="none">
      <KeyboardRoom>
        <View style={[styles.screen, clear]} onStartShouldSetResponderCapture={noteTap}>
          <Backdrop onPress={onClose} dim={dim} />
          <Animated.View
            role="dialog"
            aria-modal
            aria-label={label && translate(label)}
            style={frames[placement]}
          >
            {swipeToClose && <SheetHandle onClose={close} />}
            <InModal value={modal}>{children}</InModal>
          </Animated.View>
          <Shield />
        </View>
      </KeyboardRoom>
      {/* The app's own lie under every modal. */}
      <SnackbarHost isInModal />
      <InModal value={modal}>{overModals}</InModal>
    </Modal>
  );
}

/** A browser's button takes one out of the modal, as a phone's does, and not off the page beneath it. */
function useBrowserBack(onBack?: () => void): void {
  const goBack = useEffectEvent(() => onBack?.());
  useEffect(() => takeBrowserBack(goBack), []);
}

/** Long enough for the second tap of those who tap twice. */
const openingTime = 350;

/** Lies over the content for a moment: the second tap on what opened the modal must not choose something in it. */
function Shield() {
  const [isUp, setUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setUp(false), openingTime);
    return () => clearTimeout(timer);
  }, []);
  return isUp ? <View onStartShouldSetResponder={() => true} style={StyleSheet.absoluteFill} /> : null;
}

interface BackdropProps {
  onPress: (event: GestureResponderEvent) => void;
  dim: number;
}

/** Dims the page behind. The second tap on what opened the modal falls on it, and must not close it again. */
function Backdrop({ onPress, dim }: BackdropProps) {
  const translate = useTranslate();
  const [openedAt] = useState(() => Date.now());
  return (
    <Pressable
      onPress={(event) => !isRecent(openedAt, openingTime) && onPress(event)}
      tabIndex={-1}
      accessibilityLabel={translate('Close')}
      testID="modal-backdrop"
      style={[StyleSheet.absoluteFill, { backgroundColor: `rgba(0, 0, 0, ${dim})` }]}
    />
  );
}

const quick = { animationDuration: 200, animationTimingFunction: 'ease-out' } as const;
const rising = {
  ...quick,
  animationName: { from: { transform: [{ translateY: 320 }] }, to: { transform: [{ translateY: 0 }] } },
};
const appearing = { ...quick, animationName: { from: { opacity: 0 }, to: { opacity: 1 } } };

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', alignItems: 'center' },
  dialog: { width: '90%', maxWidth: 440, maxHeight: '90%' },
  sheet: {
    width: '100%',
    maxWidth: 640,
    overflow: 'hidden',
  },
  full: { flex: 1, width: '100%' },
  asHighAsContent: { maxHeight: '90%', marginTop: 'auto' },
});
