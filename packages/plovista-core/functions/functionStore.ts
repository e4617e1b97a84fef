import type { SignedCode } from '../types';

// biome-ignore lint/suspicious/noExplicitAny: each trigger has its own value and dependencies
export type PlatformFunction = (...args: any[]) => unknown;

const entries = new Map<string, PlatformFunction | SignedCode>();

/** Functions by name: compiled-in ones, and signed texts from a plug-in's settings. */
export const functionStore = {
  addFunction(name: string, functionOrText: PlatformFunction | string, signature?: string): void {
    entries.set(
      name,
      typeof functionOrText === 'string' ? { code: functionOrText, signature } : functionOrText,
    );
  },

  getFunction: (name: string) => entries.get(name),
};
