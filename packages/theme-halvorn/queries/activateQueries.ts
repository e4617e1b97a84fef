/** What the theme asks the shop for besides the usual, and what it leaves out of lists. */
export function activateQueries(): void {}
