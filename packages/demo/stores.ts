import { registerMetaObjectQuery } from '@plovista/shopify/data/fields/metaObjects';

const value = (key: string) => `${key}: field(key: "${key}") { value }`;

/** What pages can list of the demo shop's stores, as a plug-in says it for the records of a real shop. */
export const registerDemoStores = (): void =>
  registerMetaObjectQuery(
    'our_store',
    `id ${['city', 'store_name', 'address', 'time', 'store_contact_number'].map(value).join(' ')}
     store_banner: field(key: "store_banner") { reference { ... on MediaImage { image { url } } } }`,
  );
