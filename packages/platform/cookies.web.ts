/** A page can take away the cookies of its own address, as far as it sees them. */
export async function clearCookies(): Promise<void> {
  for (const cookie of document.cookie.split(';')) {
    const [name = ''] = cookie.split('=');
    // biome-ignore lint/suspicious/noDocumentCookie: the newer interface is missing on pages without https
    if (name.trim()) document.cookie = `${name.trim()}=; path=/; max-age=0`;
  }
}
