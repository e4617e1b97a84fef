import { GridItemBlock, type GridItemBlockProps } from '@plovista/app/blocks/tiles/GridItemBlock';
import { useTextLooks } from '../../theme/useTextLooks';

/** One picture of a grid, with a text below it. */
export const GridItem = (props: GridItemBlockProps) => (
  <GridItemBlock {...props} captionStyle={useTextLooks({ text: ['bodySubText', 'dark'] }).text} />
);
