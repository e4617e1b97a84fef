const secretKey =
  /(password|passcode|passwd|otp|otpid|otpcode|token|tokens|secret|apikey|authorization|cookie|credential|credentials)$/;
const mask = '***';

const isSecret = (key: string) => secretKey.test(key.toLowerCase().replace(/[^a-z0-9]/g, ''));

/** What the query of an address may say: which campaign it belongs to, and what of the shop it shows. */
const openQueryKey =
  /^(utm_\w+|gclid|fbclid|id|variant|collection|page|view|sort_by|type|language|lang|country|v|width|height)$/i;

/** Whoever has such an address gets what it leads to: an account, an order, a bag or the money on a gift card. */
const keyInPath =
  /(\/(?:account\/(?:reset|activate)\/[^/\s"'?#]+|multipass|gift_cards\/[^/\s"'?#]+|checkouts(?:\/c[no]?)?|cart\/c|orders(?=\/\w{16}))\/)[^/\s"'?#]+/g;

/** Masks what a URL or a JSON text inside a longer text gives away. */
function redactText(text: string): string {
  return text
    .replace(/([?&#])([^=?&#\s"']+)=([^&#\s"']+)/g, (whole, mark: string, key: string) =>
      openQueryKey.test(key) ? whole : `${mark}${key}=${mask}`,
    )
    .replace(keyInPath, `$1${mask}`)
    .replace(/"([^"\\]+)"(\s*:\s*)"(?:[^"\\]|\\.)*"/g, (whole, key: string, colon: string) =>
      isSecret(key) ? `"${key}"${colon}"${mask}"` : whole,
    );
}

type Fields = (name: string) => boolean;

function copy(value: unknown, fields: Fields, seen: Map<object, unknown>): unknown {
  if (typeof value === 'string') return redactText(value);
  if (typeof value !== 'object' || value === null) return value;
  const known = seen.get(value);
  if (known) return known;
  if (value instanceof Error) {
    return { name: value.name, message: redactText(value.message), stack: redactText(value.stack ?? '') };
  }
  if (Array.isArray(value)) {
    const list: unknown[] = [];
    seen.set(value, list);
    for (const item of value) list.push(copy(item, fields, seen));
    return list;
  }
  const prototype = Object.getPrototypeOf(value);
  if (prototype !== Object.prototype && prototype !== null) return value;
  const record: Record<string, unknown> = {};
  seen.set(value, record);
  for (const [key, entry] of Object.entries(value)) {
    if (fields(key)) record[key] = entry && isSecret(key) ? mask : copy(entry, fields, seen);
  }
  return record;
}

/**
 * The copy of a value that may be shown to developers: passwords, one-time codes and tokens are masked at any depth, and
 * so are those that stand in the URLs and JSON texts inside it. With `fields`, its records have those alone.
 */
export function redact<T>(value: T, fields: Fields = () => true): T {
  return copy(value, fields, new Map()) as T;
}
