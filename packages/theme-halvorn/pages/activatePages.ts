/** The theme’s pages, and what it adds to those of the backend. */
export function activatePages(): void {}
