/** Browsers let only silent films start by themselves. */
export const startsSilent = true;
