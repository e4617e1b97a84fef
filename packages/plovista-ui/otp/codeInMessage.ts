/** The code that a message brings. */
export const codeInMessage = (message: string): string | undefined => /\d{6}/.exec(message)?.[0];
