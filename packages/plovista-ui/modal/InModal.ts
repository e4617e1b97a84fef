import { createContext } from 'react';

/** What a modal tells of itself to all that is drawn in it. */
export interface ModalWindow {
  /** Goes before the modal's own answer to the phone's way back, for what lies over its content. */
  onBack?: () => void;
}

/** The modal that this is drawn in. A phone shows that above all that is not its own. */
export const InModal = createContext<ModalWindow | undefined>(undefined);
