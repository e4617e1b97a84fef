import { InnerBlocks } from '@plovista/app/blocks/InnerBlocks';
import type { BlockViewProps } from '@plovista/app/types';
import { Button } from '@plovista/ui/base/button/Button';
import { BottomSheet as Sheet } from '@plovista/ui/modal/BottomSheet';
import { useState } from 'react';
import { useTextLooks } from '../../theme/useTextLooks';

interface BottomSheetAttributes {
  title?: string;
  subTitle?: string;
}

type BottomSheetProps = Pick<
  BlockViewProps<BottomSheetAttributes>,
  'attributes' | 'innerBlocks' | 'BlocksView' | 'onAction'
> & {
  /** What its blocks are about. */
  data?: unknown;
};

/** A sheet with the blocks that the page has in it. It is open at first, and its button opens it again. */
export function BottomSheet({ attributes: { title, subTitle }, data, ...blocks }: BottomSheetProps) {
  const [isOpen, setOpen] = useState(true);
  const looks = useTextLooks({ title: ['actionTitle', 'dark'], subTitle: ['highlighter1', 'grey'] });
  return (
    <>
      <Button small onPress={() => setOpen(true)} wholeContainerStyle={{ alignSelf: 'flex-start' }}>
        Open modal
      </Button>
      <Sheet title={title} subTitle={subTitle} visible={isOpen} setVisible={setOpen} looks={looks}>
        <InnerBlocks {...blocks} customBlockData={data} />
      </Sheet>
    </>
  );
}
