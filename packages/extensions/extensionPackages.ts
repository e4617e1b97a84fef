import type { PluginRecord } from '@plovista/core/types';
import { klaviyoPlugin } from './plugin-klaviyo/klaviyoPlugin';
import { uxcam } from './plugin-uxcam/uxcam';
import { zivevePlugin } from './ziveve-simple-otp/zivevePlugin';

/** Plug-ins that stand on the themes and the shop's pages, in the order in which they are made known. */
export const extensionPackages: PluginRecord[] = [zivevePlugin, uxcam, klaviyoPlugin];
