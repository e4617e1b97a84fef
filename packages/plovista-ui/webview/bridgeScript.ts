import { Platform } from 'react-native';
import { writeBridge } from './writeBridge';

/** Runs in a page after each load. */
export const bridgeScript = writeBridge(Platform.OS);
