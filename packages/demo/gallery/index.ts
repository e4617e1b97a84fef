import type { BlockTable } from '@plovista/core/types';
import { MenuItem } from '@plovista/ui/menu/MenuItem';
import { Addresses } from './Addresses';
import { Bag } from './Bag';
import { Buttons } from './Buttons';
import { CodeCards } from './CodeCards';
import { Fields } from './Fields';
import { FormButtons } from './FormButtons';
import { kitBlocks, olderPageBlocks } from './kit';
import { Offers } from './Offers';
import { PlatformKit } from './PlatformKit';
import { SearchBars } from './SearchBars';
import { Selection } from './Selection';
import { Texts } from './Texts';

/** The kits' components that are no block types, for the pages on which every control is seen. */
export const galleryBlocks: BlockTable = {
  ...kitBlocks,
  ...olderPageBlocks,
  'demo/gallery-addresses': () => Addresses,
  'demo/gallery-texts': () => Texts,
  'demo/gallery-bag': () => Bag,
  'demo/gallery-buttons': () => Buttons,
  'demo/gallery-fields': () => Fields,
  'demo/gallery-platform-kit': () => PlatformKit,
  'demo/gallery-form-buttons': () => FormButtons,
  'demo/gallery-code-cards': () => CodeCards,
  'demo/gallery-search-bar': () => SearchBars,
  'demo/gallery-selection': () => Selection,
  'demo/gallery-offers': () => Offers,
  'demo/gallery-menu': () => MenuItem,
};
