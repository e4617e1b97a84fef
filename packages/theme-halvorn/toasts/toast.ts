import { createValue } from '@plovista/core/state/createValue';

export interface ToastOptions {
  message: string;
  /** In milliseconds. */
  duration: number;
}

/** The toast that shows; a further one takes its place. */
export const currentToast = createValue<ToastOptions | null>(null);

export const showToast = (message: string, duration = 2000): void => currentToast.set({ message, duration });
