import type { BlockTable } from '@plovista/core/types';
import { KitFormRadioItem } from '@plovista/ui/base/selection/KitFormRadioItem';
import { KitFormInput } from '@plovista/uikit/components/blocks/KitFormInput';
import { KitJsonView } from '@plovista/uikit/components/blocks/KitJsonView';
import { KitSkeletonDemo } from '@plovista/uikit/components/blocks/KitSkeletonDemo';
import { KitSocialLoginBlock } from '@plovista/uikit/components/blocks/KitSocialLoginBlock';

/** What pages are built of, but for blocks that the theme kit's pages show as they are. */
export const blockViews: BlockTable = {
  KitFormInput: () => KitFormInput,
  KitFormRadioItem: () => KitFormRadioItem,
  KitJsonView: () => KitJsonView,
  KitSkeletonDemo: () => KitSkeletonDemo,
  KitSocialLoginBlock: () => KitSocialLoginBlock,
};
