/** Scheme, who asks, host, port, and the rest of it. */
const address = /^(?:(?:https?|ftp):)?\/\/(?:[^\s/?#@]+@)?([^\s/?#@:]+)(?::\d{2,5})?(?:[/?#]\S*)?$/i;
const label = /^[a-z0-9\u00a1-\uffff](?:[a-z0-9\u00a1-\uffff-]*[a-z0-9\u00a1-\uffff])?$/i;
const lastLabel = /^[a-z\u00a1-\uffff]{2,}$/i;
const number = /^\d{1,3}$/;

const isLocal = (first: number, second: number) =>
  first === 10 ||
  first === 127 ||
  (first === 169 && second === 254) ||
  (first === 192 && second === 168) ||
  (first === 172 && second >= 16 && second <= 31);

function isPublicNumber(parts: string[]): boolean {
  const [first = 0, second = 0, third = 0, last = 0] = parts.map(Number);
  const isInRange = first >= 1 && first <= 223 && second <= 255 && third <= 255 && last >= 1 && last <= 254;
  return isInRange && !isLocal(first, second);
}

/** Whether a text is the address of something on the web, and not of something in the shopper’s own network. */
export function isWebAddress(text: string | null | undefined): text is string {
  const host = address.exec(text ?? '')?.[1];
  if (!host) return false;
  const parts = host.split('.');
  if (parts.length === 4 && parts.every((part) => number.test(part))) return isPublicNumber(parts);
  return parts.every((part) => label.test(part)) && lastLabel.test(parts.at(-1) ?? '');
}
