import type { PluginSettingsRecord, UnknownRecord } from '@plovista/core/types';
import { signed } from './signing';

/** Plug-ins of the app that this shop's own list lacks, with settings to try them out. */
const further: Record<string, (origin: string) => UnknownRecord> = {
  'google-login': () => ({}),
  'facebook-login': () => ({}),
  'firebase-otp-login': () => ({}),
  'custom-otp-login': () => ({}),
  growave: () => ({}),
  'plovista-intercept-analytics': (origin) => ({
    intercept_url: `${origin}/events/intercepted`,
    enable_events: true,
  }),
  'plovista-functions': () => ({
    plovista_functions: [{ type: 'validate-checkout', ...signed('return await input') }],
  }),
  'firebase-remote-config': () => ({}),
  'plovista-platform-demo': () => ({}),
};

/** Of two plug-ins that answer a sign-in, the first one gets it. */
const replaced: Record<string, string> = { growave: 'shopify_multipass' };

/** The plug-ins that the backend was started with: `PLUGINS=google-login,growave npm start`. */
export function chosenPlugins(names: string = process.env.PLUGINS ?? ''): string[] {
  const ids = names.split(/[\s,]+/).filter(Boolean);
  const unknown = ids.find((id) => !Object.hasOwn(further, id));
  if (unknown)
    throw new Error(`There is no plug-in "${unknown}". There are ${Object.keys(further).join(', ')}.`);
  return ids;
}

export function withFurtherPlugins(
  plugins: PluginSettingsRecord[],
  ids: string[],
  origin: string,
): PluginSettingsRecord[] {
  const gone = ids.map((id) => replaced[id]);
  const added = ids.map((id) => ({ id, settings: further[id]?.(origin) }));
  return [...plugins.filter(({ id }) => !gone.includes(id)), ...added];
}
