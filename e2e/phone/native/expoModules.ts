import { fetchModule } from './network';
import { outside } from './outside';
import { createRegistry } from './registry';
import { isIos } from './screen';
import { EventEmitter, NativeModule, SharedObject, SharedRef } from './sharedObjects';

const manifest = { name: 'app', slug: 'app' };
const { memory } = outside;
const { secrets } = memory;

/** Deleting a secret says nothing of it. */
function checkLock(): void {
  if (memory.isLocked) throw new Error('User interaction is not allowed.');
}

class VideoPlayer extends SharedObject {
  play(): void {}
  pause(): void {}
  replace(): void {}
  async replaceAsync(): Promise<void> {}
}

/** Expo's modules that the app needs an answer from. */
const modules: Record<string, object> = {
  ExpoFetchModule: fetchModule,
  ExponentConstants: { manifest: isIos ? manifest : JSON.stringify(manifest) },
  ExpoLocalization: { getLocales: () => [{ languageTag: 'en-IN', languageCode: 'en', regionCode: 'IN' }] },
  ExpoLocation: {
    hasServicesEnabledAsync: async () => true,
    getCurrentPositionAsync: async () => ({ coords: { latitude: 18.54, longitude: 73.9 } }),
  },
  ExpoVideo: { VideoPlayer },
  ExpoFontLoader: { getLoadedFonts: () => [] },
  ExpoCrypto: { randomUUID: outside.randomUuid },
  ExpoSecureStore: {
    async getValueWithKeyAsync(key: string) {
      checkLock();
      return secrets.get(key) ?? null;
    },
    async setValueWithKeyAsync(secret: string, key: string) {
      checkLock();
      secrets.set(key, secret);
    },
    deleteValueWithKeyAsync: async (key: string) => void (memory.isLocked || secrets.delete(key)),
  },
};

export const expoGlobals = {
  expo: {
    modules: createRegistry((name) => Object.assign(new NativeModule(), modules[name])),
    EventEmitter,
    SharedObject,
    SharedRef,
    NativeModule,
    uuidv4: outside.randomUuid,
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    reloadAppAsync: async () => {},
  },
};
