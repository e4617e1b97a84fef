/** Keeps the next press of a browser's back button within the app, if there is a screen to go back to. */
export function holdBrowserBack(_canGoBack: boolean): void {}

/** Hears of presses that were kept within the app. A phone's own way back leads through the screens by itself. */
export const onBrowserBack =
  (_listener: () => void): (() => void) =>
  () =>
    undefined;

/** For what lies over the screens: until it stops listening, the presses are its own. */
export const takeBrowserBack = onBrowserBack;
