import { Platform } from 'react-native';

/** For how long a phone needs to rest between two sheets, in milliseconds. */
export const sheetDelay = Platform.OS === 'ios' ? 500 : 0;
