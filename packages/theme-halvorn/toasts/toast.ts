import { createMessagePlace } from '@plovista/app/ui/shortMessage';

/** The toast of the moment. */
export const toastPlace = createMessagePlace<{ text: string }>();
