import { memo } from 'react';
import { initialListState, reducer } from '../list/reducer';
import type { BlockItemProps } from '../types';
import { BlockItem } from './BlockItem';
import { BlockContextProvider } from './blockContext';

/** Draws a block with a list state of its own, and so each of its children. */
export const ContextBlockItem = memo(function ContextBlockItem(props: BlockItemProps) {
  return (
    <BlockContextProvider reducer={reducer} initialState={initialListState}>
      <BlockItem {...props} BlockItemRender={ContextBlockItem} />
    </BlockContextProvider>
  );
});
