/*
 * Registers page records by id under one filter name, here a single id that holds a product list
 * block with empty attributes.
 */
import { layOver, type Registration } from '@plovista/core/registries/registry';
import type { InAppPageRecord } from '@plovista/core/types';

/** Sets of blocks that other blocks take in by id. */
const reusableBlocks: Record<string, InAppPageRecord> = {
  'shopify-product-list-item': {
    blocks: [
      {
        name: 'plovista/shopify-product-list',
        attributes: {},
        clientId: '80745141-c2d9-4a6b-85fa-e70581a9f761',
      },
    ],
  },
};

/**
 * Declaration merging adds this key, with the type of its value, to the Filters interface of that
 * module.
 */
declare module '@plovista/core/hooks/points' {
  interface Filters {
    'plovista-reusableBlocks': Registration<InAppPageRecord>;
  }
}

export function registerReusableBlocks(): void {
  layOver('plovista-reusableBlocks', 'shopify-default', reusableBlocks);
}
