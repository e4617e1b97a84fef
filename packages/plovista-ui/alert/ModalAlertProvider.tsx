import { DialogCard } from '../modal/DialogCard';
import { useAlertStore } from './alertStore';

/** Draws the alert that the store holds over every screen. The app mounts it once. */
export function ModalAlertProvider() {
  const { alertShown, alterDataState, hide } = useAlertStore();
  if (!alertShown) return null;
  const { title, message, leftButton, rightButton } = alterDataState;
  return (
    <DialogCard
      isVisible
      onClose={hide}
      title={title}
      message={message}
      left={{ title: leftButton?.title, onPress: leftButton?.leftButton }}
      right={{ title: rightButton?.title, onPress: rightButton?.rightButton }}
    />
  );
}
