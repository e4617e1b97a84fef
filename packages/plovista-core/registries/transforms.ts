import { type CompiledCode, compileCode } from '../code/compileCode';
import type { SignedCode } from '../types';
import { type Registration, readRegistry, writeEntry } from './registry';

declare module '../hooks/points' {
  interface Filters {
    'plovista-tranforms': Registration<CompiledCode | undefined>;
  }
}

const hook = 'plovista-tranforms';

interface ServerTransform {
  transformId: string;
  value?: SignedCode;
}

export const transforms = {
  /** A text whose signature or syntax is wrong leaves the id registered with no function. */
  registerTransform(transformId: string, code: string, signature?: string): void {
    writeEntry(hook, 'transforms', transformId, compileCode({ code, signature }, ['data', 'deps']));
  },

  registerServerTransforms(record: Record<string, ServerTransform>): void {
    for (const { transformId, value } of Object.values(record)) {
      transforms.registerTransform(transformId, value?.code ?? '', value?.signature);
    }
  },

  getAllTransforms: () => readRegistry(hook),
};
