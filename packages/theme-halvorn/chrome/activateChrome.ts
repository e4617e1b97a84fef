/** Icons in the bars, the tab bar and the back arrow. */
export function activateChrome(): void {}
