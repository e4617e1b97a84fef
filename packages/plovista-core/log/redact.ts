const secretKey =
  /(password|passcode|passwd|otp|otpid|otpcode|token|tokens|secret|apikey|authorization|cookie|credential|credentials)$/;
const mask = '***';

const isSecret = (key: string) => secretKey.test(key.toLowerCase().replace(/[^a-z0-9]/g, ''));

const isSecretQueryKey = (key: string) => isSecret(key) || key === 'key' || key === 'code';

/** Masks what a URL or a JSON text inside a longer text gives away, the links of a password reset included. */
function redactText(text: string): string {
  return text
    .replace(/([?&#])([^=&#\s"']+)=([^&#\s"']+)/g, (whole, mark: string, key: string) =>
      isSecretQueryKey(key) ? `${mark}${key}=${mask}` : whole,
    )
    .replace(/(\/account\/(?:reset|activate)\/[^/\s"'?#]+\/)[^/\s"'?#]+/g, `$1${mask}`)
    .replace(/(\/multipass\/)[^/\s"'?#]+/g, `$1${mask}`)
    .replace(/"([^"\\]+)"(\s*:\s*)"(?:[^"\\]|\\.)*"/g, (whole, key: string, colon: string) =>
      isSecret(key) ? `"${key}"${colon}"${mask}"` : whole,
    );
}

function copy(value: unknown, seen: Map<object, unknown>): unknown {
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
    for (const item of value) list.push(copy(item, seen));
    return list;
  }
  const prototype = Object.getPrototypeOf(value);
  if (prototype !== Object.prototype && prototype !== null) return value;
  const record: Record<string, unknown> = {};
  seen.set(value, record);
  for (const [key, entry] of Object.entries(value)) {
    record[key] = entry && isSecret(key) ? mask : copy(entry, seen);
  }
  return record;
}

/**
 * The copy of a value that may be logged or reported: passwords, one-time codes and tokens are masked at any depth,
 * and so are those that stand in the URLs and JSON texts inside it.
 */
export function redact<T>(value: T): T {
  return copy(value, new Map()) as T;
}
