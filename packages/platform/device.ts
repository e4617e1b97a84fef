import { Platform } from 'react-native';
import { isRecord } from './isRecord';

const constants: unknown = Platform.constants;
const told = (name: string): string => (isRecord(constants) && String(constants[name] ?? '')) || '';

/** What the phone says of itself. An iPhone names neither its maker nor its model. */
export const device = {
  osVersion: String(Platform.Version ?? ''),
  manufacturer: told('Manufacturer'),
  model: told('Model'),
};
