import { getApps } from '@react-native-firebase/app';
import { quietly } from './quietly';

/**
 * Whether the build came with a Firebase project's files. Without them some of Firebase's modules throw while they are
 * being loaded, and that ends a release build, whatever `catch` stands around it. So this is asked before any of them is
 * touched; each is loaded when it is first used.
 */
const hasFirebase = (): boolean => getApps().length > 0;

/** What Firebase answers. Fails, at no time at once, where the build has no project there. */
export async function askFirebase<T>(work: () => T | Promise<T>): Promise<T> {
  if (!hasFirebase()) throw new Error('This build has no Firebase project');
  return work();
}

/** Tells Firebase something that nobody waits for, and nothing where the build has no project there. */
export const tellFirebase = <T>(work: () => T): T | undefined => (hasFirebase() ? quietly(work) : undefined);
