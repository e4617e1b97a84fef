/** What a token of Firebase says of whom it has signed in. */
export interface Person {
  name?: string;
  email?: string;
  phone_number?: string;
}

/** Reads a token without a signature, as the app has it in a browser. A real service would check one. */
export function readIdToken(token: unknown): Person | undefined {
  try {
    const claims: unknown = JSON.parse(
      Buffer.from(String(token).split('.')[1] ?? '', 'base64url').toString(),
    );
    return typeof claims === 'object' && claims !== null ? claims : undefined;
  } catch {
    return undefined;
  }
}
