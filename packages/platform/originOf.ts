/** Where an address stands: its scheme and host. Nothing for what is no address. */
export function originOf(url: unknown): string | undefined {
  try {
    const { protocol, host } = new URL(String(url));
    return host ? `${protocol}//${host}` : undefined;
  } catch {
    return undefined;
  }
}
