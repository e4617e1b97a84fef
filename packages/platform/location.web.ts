/** Browsers ask on their own, once a page wants to know. */
export async function askForLocation(): Promise<void> {}
