/** What the app takes for an e-mail address. Whether letters arrive there, only the shop finds out. */
export const emailForm = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;
