import type { Permission, PermissionStatus, permissions as phone } from './permissions';

/** A browser asks for the location by itself, and gives a framed page neither camera nor microphone. */
const answer = async (wanted: Permission[]): Promise<PermissionStatus[]> =>
  wanted.map((name) => (name === 'location' ? 'onUse' : 'unavailable'));

export const permissions: typeof phone = { check: answer, request: answer };
