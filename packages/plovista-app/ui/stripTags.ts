/** A "<" that no letter, slash or "!" follows is part of the text. */
const tag = /<[a-z/!](?:"[^"]*"|'[^']*'|[^'">])*>/gi;

export const stripTags = (html: string): string => html.replace(tag, '');
