import { shop } from '@plovista/platform/shop';

const fileStore = `https://${shop.storeDomain}/files/`;

/** Settings name pictures and videos in the shop's own file store; this names them below another address of the shop. */
export function withFilesAt<Settings>(shopUrl: string, settings: Settings): Settings {
  const files = `${shopUrl}/files/`;
  if (files === fileStore) return settings;
  return JSON.parse(JSON.stringify(settings).replaceAll(fileStore, files)) as Settings;
}
