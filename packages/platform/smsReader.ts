/** Calls back with each message that comes for the app, until the function that it gives is called. */
export type ReadMessages = (onMessage: (text: string) => void) => () => void;

/** iPhones and browsers let no app read messages: their keyboards offer the code that came. */
export const readMessages: ReadMessages = () => () => {};
