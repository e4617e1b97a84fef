/** Whether a film that nobody has started must be silent. */
export const startsSilent = false;
