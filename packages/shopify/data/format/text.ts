/** The text without its markup tags. No text gives none. */
export function stripHtmlTags<T extends string | null | undefined>(text: T): T | string {
  return text
    ? text
        .trim()
        .replace(/<[^>]+>/g, '')
        .trim()
    : text;
}
