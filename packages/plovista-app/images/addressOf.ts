/** The address of a picture's source; nothing for one that ships with the app. */
export function addressOf(source: unknown): string | undefined {
  const address = typeof source === 'string' ? source : (source as { uri?: unknown } | null | undefined)?.uri;
  return typeof address === 'string' && address ? address : undefined;
}
