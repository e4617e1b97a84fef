import type { BlockViewProps } from '../../types';
import { InnerBlocks } from '../InnerBlocks';

const asList = {};

/** Its inner blocks as a list. */
export const MenuBlock = (props: BlockViewProps) => <InnerBlocks {...props} pageAttributes={asList} />;
