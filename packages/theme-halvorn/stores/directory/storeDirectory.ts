import { type ListAttribute, toList } from '@plovista/core/template/toList';
import type { MetaobjectField } from '../../queries/loadLookingForMore';
import { queryShop } from '../../queries/queryShop';

const query = `query Stores {
  metaobjects(type: "our_store", first: 100) {
    edges {
      node {
        id
        fields {
          key
          type
          value
          reference { ... on MediaImage { image { url } } }
        }
      }
    }
  }
}`;

/** A store, as the retailer keeps it at the shop. */
export interface StoreMetaobject {
  node: {
    id: string;
    /** A page's templates may have made a record of the list. */
    fields: ListAttribute<MetaobjectField>;
  };
}

interface StoresAnswer {
  metaobjects?: { edges: StoreMetaobject[] } | null;
}

/** All stores. Fails if the shop does not answer. */
export const fetchMetaObjectsStores = async (): Promise<StoreMetaobject[]> =>
  (await queryShop<StoresAnswer>(query, {})).metaobjects?.edges ?? [];

type TextKey =
  | 'city'
  | 'google_place_id'
  | 'store_name'
  | 'address'
  | 'time'
  | 'store_contact_number'
  | 'store_share_button_url'
  | 'latitude'
  | 'longitude';

const field = ({ node }: StoreMetaobject, name: string) =>
  toList(node.fields).find(({ key }) => key === name);

/** What the retailer says of a store; an empty text where that is nothing. */
export const storeText = (store: StoreMetaobject, key: TextKey): string => field(store, key)?.value ?? '';

/** The address of one of its pictures. */
export const storePicture = (
  store: StoreMetaobject,
  key: 'city_image' | 'store_banner',
): string | undefined => field(store, key)?.reference?.image?.url;
