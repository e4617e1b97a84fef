import { translate } from '@plovista/app/theme/translations';
import { addFilter } from '@plovista/core/hooks/bus';
import { toastPlace } from './toast';

const toasts = ['Copied to clipboard', 'Please Select Size First', 'Select Your Garment Size'];

/** Some messages of the app show as toasts. */
export function activateToasts(): void {
  addFilter(
    'change-plovista-message-view-success',
    'theme-halvorn',
    (_isShown: unknown, { title }: { title: string }) => {
      // The title comes in the shopper's language.
      const message = toasts.find((text) => translate(text) === title);
      if (message) toastPlace.show({ text: message });
      return message !== undefined;
    },
  );
}
