import { encode } from 'js-base64';
import type { FirebaseUser, firebaseAuth as phone } from './firebaseAuth';
import { randomUuid } from './uuid';

/** Customers of the demo shop, as the providers know them. */
const people: Record<string, FirebaseUser> = {
  google: { uid: 'google-demo', displayName: 'Ada Menon', email: 'ada@halvorn.example' },
  facebook: { uid: 'facebook-demo', displayName: 'Rohan Das', email: 'invited@halvorn.example' },
};

const demoCode = '123456';

let current: { user: FirebaseUser; token: string } | undefined;
const listeners = new Set<(user: FirebaseUser | null) => void>();

/** Has the form of a real token but no signature, so only a demo backend takes it. */
function tokenFor({ uid, displayName, email, phoneNumber }: FirebaseUser): string {
  const claims = { sub: uid, name: displayName, email, phone_number: phoneNumber, jti: randomUuid() };
  return `${[{ alg: 'none' }, claims].map((part) => encode(JSON.stringify(part), true)).join('.')}.`;
}

function become(user: FirebaseUser | undefined): void {
  if (!user && !current) return;
  current = user && { user, token: tokenFor(user) };
  for (const listener of listeners) listener(user ?? null);
}

/** In a browser a demo customer is signed in, and each call shows on the console. Tokens do not. */
export const firebaseAuth: typeof phone = {
  async signInWithPhone(number) {
    console.log(`Firebase signInWithPhoneNumber ${number}: the code is ${demoCode}`);
    let isUsed = false;
    return {
      async confirm(code) {
        console.log('Firebase confirm');
        if (code !== demoCode || isUsed) throw new Error('This code is wrong or has been used.');
        isUsed = true;
        become({ uid: `phone-${number}`, phoneNumber: number });
      },
    };
  },

  async signInWith(provider) {
    const user: FirebaseUser = { uid: 'demo', ...people[provider] };
    console.log('Firebase signInWithCredential', provider, user);
    become(user);
    const { displayName: name, email } = user;
    const [given_name, family_name] = name?.split(' ') ?? [];
    return { user, profile: { name, email, given_name, family_name } };
  },

  getIdToken: async () => current?.token,

  onUserChange(listener) {
    listeners.add(listener);
    listener(current?.user ?? null);
    return () => listeners.delete(listener);
  },

  async signOut() {
    if (current) console.log('Firebase signOut');
    become(undefined);
  },
};
