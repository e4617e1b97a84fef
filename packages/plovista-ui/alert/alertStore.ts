import { create } from 'zustand';

export interface AlertData {
  title?: string;
  message?: string;
  /** A press runs the function; only `hide` closes the dialog. */
  leftButton?: { title?: string; leftButton?: () => void };
  rightButton?: { title?: string; rightButton?: () => void };
}

interface AlertStore {
  alertShown: boolean;
  alterDataState: AlertData;
  show(alert: AlertData): void;
  hide(): void;
}

/** Holds the one alert of the app; a further one takes its place. */
export const useAlertStore = create<AlertStore>()((set) => ({
  alertShown: false,
  alterDataState: {},
  show: ({ title, message, leftButton, rightButton }) =>
    set({ alertShown: true, alterDataState: { title, message, leftButton, rightButton } }),
  hide: () => set({ alertShown: false, alterDataState: {} }),
}));

const { show, hide } = useAlertStore.getState();

/** For code outside screens. */
export const ModalAlert = { show, hide };
