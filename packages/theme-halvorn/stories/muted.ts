/** The theme's ink at half its strength: words within a line have no opacity of their own. */
export const mutedInk = '#15151580';
