/** Both phones have the app's typefaces before it starts: an iPhone by itself, Android from the build. */
export function loadFonts(): void {}

/** The typeface of a theme, which a browser loads only where that theme is on. */
export function loadSerif(): void {}

/** The same for the retailer's typeface. */
export function loadArimo(): void {}
