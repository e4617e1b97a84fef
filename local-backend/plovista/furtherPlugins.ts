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

/** Adds the plug-ins that the backend was started with: `PLUGINS=google-login,growave npm start`. */
export function withFurtherPlugins(
  plugins: PluginSettingsRecord[],
  origin: string,
  names: string = process.env.PLUGINS ?? '',
): PluginSettingsRecord[] {
  const wanted = names.split(',').filter(Boolean);
  const added = wanted.map((id) => {
    const settings = further[id];
    if (!settings)
      throw new Error(`There is no plug-in "${id}". There are ${Object.keys(further).join(', ')}.`);
    return { id, settings: settings(origin) };
  });
  const gone = wanted.map((id) => replaced[id]);
  return [...plugins.filter(({ id }) => !gone.includes(id)), ...added];
}
