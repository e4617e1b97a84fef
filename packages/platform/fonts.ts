/** Both phones have the app's typefaces before it starts: an iPhone by itself, Android from the build. */
export function loadFonts(): void {}
