/** The file of a picture, whatever the size in which its address asks for it. */
const fileOf = (uri: string): string =>
  uri.replace(/_\d*x\d*(?=\.\w+(?:\?|$))/, '').replace(/[?&](?:width|height)=\d+/g, '');

const seen = new Map<string, string>();

/** Remembers in which size a picture has been shown. The phone still has it in that one. */
export const noteSeen = (uri: string): void => void seen.set(fileOf(uri), uri);

/** The same picture in the size in which it was shown last, for as long as it loads in another. */
export function findSeen(uri = ''): string | undefined {
  const other = seen.get(fileOf(uri));
  return other === uri ? undefined : other;
}
