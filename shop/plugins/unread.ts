/** What the platform's editor has stored, and nothing in this app reads. Any other setting has to be one that it knows. */
export const unread = (settings: Record<string, unknown>): object => settings;
