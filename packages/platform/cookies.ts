import { type TurboModule, TurboModuleRegistry } from 'react-native';

interface Networking extends TurboModule {
  clearCookies(callback: (wereThere: boolean) => void): void;
}

/** Forgets the cookies of all requests and web views of the app. */
export function clearCookies(): void {
  TurboModuleRegistry.get<Networking>('Networking')?.clearCookies(() => {});
}
