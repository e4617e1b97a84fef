const day = 86_400_000;

/** A moment as the API writes it, to the second. */
export const moment = (date = new Date()) => `${date.toISOString().slice(0, 19)}Z`;

export const daysFrom = (date: Date, days: number) => new Date(date.getTime() + days * day);

export const dateOf = (date: Date) => date.toISOString().slice(0, 10);
