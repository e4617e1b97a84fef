import { useState } from 'react';
import { Button } from '../buttons/Button';
import { DialogCard } from '../modal/DialogCard';

export interface PopupLoginAttributes {
  onLogin?: () => void;
  onGuest?: () => void;
}

/** A button that asks the shopper to sign in or to go on as a guest. */
export function PopupLogin({ attributes = {} }: { attributes?: PopupLoginAttributes }) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Button title="LOGIN POPUP" onPress={() => setIsOpen(!isOpen)} />
      <DialogCard
        isVisible={isOpen}
        onClose={() => setIsOpen(false)}
        title={'Welcome! Glad to see\nyou!'}
        message="Log in & finish your order!"
        left={{ title: 'Sign in / Sign up', onPress: attributes.onLogin }}
        right={{ title: 'Continue as Guest', onPress: attributes.onGuest }}
      />
    </>
  );
}
