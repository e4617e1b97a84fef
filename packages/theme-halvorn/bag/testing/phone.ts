import type { HttpOptions } from '@plovista/platform/http';
import { type FocusManager, focusManager } from '@tanstack/react-query';

type App = typeof import('./app');

/** Answers a request of a phone, late or not at all: one that hangs fails after so many milliseconds. */
export type Send = (
  url: string,
  body: unknown,
  headers: Record<string, string>,
  patience: number,
) => Promise<unknown>;

/** Libraries that keep nothing of a shopper. All apps share them, which makes a start several times as fast. */
const libraries = [
  '@noble/curves/ed25519.js',
  '@react-navigation/native',
  '@tanstack/react-query',
  'acorn',
  'dayjs',
  'entities',
  'expo-clipboard',
  'expo-localization',
  'expo-web-browser',
  'i18next',
  'json-to-graphql-query',
  'lodash',
  'mutative',
  'react',
  'react-native',
  'zustand/vanilla',
].map((name) => [name, jest.requireActual(name)] as const);

/** What both phones know of failed requests. */
const connection = jest.requireActual<typeof import('@plovista/platform/http')>('@plovista/platform/http');

/** Each phone lies on a table of its own. */
const Focus = focusManager.constructor as new () => FocusManager;

const lowerCase = (headers: Record<string, string> = {}) =>
  Object.fromEntries(Object.entries(headers).map(([name, value]) => [name.toLowerCase(), value]));

/** A phone, whose app can end at any moment and start again. Only the disk outlives that. */
export class Phone {
  private readonly disk = new Map<string, string>();
  private starts = 0;
  private focus = new Focus();
  app: App | undefined;

  constructor(
    readonly name: string,
    private readonly send: Send,
  ) {}

  async start(): Promise<void> {
    this.end();
    const { disk, starts } = this;
    const focus = new Focus();
    this.focus = focus;
    const isRunning = () => this.starts === starts;
    const storage = {
      get: async (key: string) => disk.get(key) ?? null,
      set: async (key: string, text: string) => void (isRunning() && disk.set(key, text)),
      remove: async (key: string) => void (isRunning() && disk.delete(key)),
    };
    const post = async (
      url: string,
      body: unknown,
      {
        headers,
        timeout = 60_000,
        isRead,
        patience = isRead ? connection.readPatience : timeout,
      }: HttpOptions = {},
    ) => {
      const answer = isRunning() ? this.send(url, body, lowerCase(headers), patience) : undefined;
      const outcome = await answer?.then(
        (data) => ({ data, status: 200, headers: {} }),
        (error: Error) => error,
      );
      // What has ended hears nothing any more.
      if (!isRunning()) return new Promise(() => {});
      if (outcome instanceof Error) throw outcome;
      return outcome;
    };
    jest.isolateModules(() => {
      for (const [name, library] of libraries) jest.doMock(name, () => library);
      const query = jest.requireActual('@tanstack/react-query');
      jest.doMock('@tanstack/react-query', () => ({ ...query, focusManager: focus }));
      jest.doMock('@plovista/platform/storage', () => ({ storage }));
      jest.doMock('@plovista/platform/secureStore', () => ({ secureStore: storage }));
      jest.doMock('@plovista/platform/cookies', () => ({ clearCookies: () => {} }));
      jest.doMock('@plovista/platform/http', () => ({ ...connection, http: { post } }));
      this.app = require('./app') as App;
    });
    await this.app?.start();
  }

  /** The shopper leaves the app, or comes back to it. */
  bringToFront(isInFront: boolean): void {
    this.focus.setFocused(isInFront);
  }

  end(): void {
    this.starts += 1;
    this.app = undefined;
  }
}
