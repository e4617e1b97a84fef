/** What the app was started for. */
export const launch: { link: string | null } = { link: null };
