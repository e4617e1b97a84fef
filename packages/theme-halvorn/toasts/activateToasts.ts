/** Short messages in the theme’s look. */
export function activateToasts(): void {}
