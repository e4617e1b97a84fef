import { ErrorBoundary } from '@plovista/core/services/ErrorBoundary';
import { useCoreDispatch } from '@plovista/core/state/coreDispatch';
import { type ComponentType, memo, useReducer } from 'react';
import { initialListState, reducer } from '../list/reducer';
import type { BlockItemProps } from '../types';
import { blockElement } from './BlockItem';
import { BlockDispatchContext, BlockStateContext } from './blockContext';

/** Draws a block with a list state of its own, and so each of its children. One that fails leaves the others alone. */
export const ContextBlockItem: ComponentType<BlockItemProps> = memo(function BlockWithContext(props) {
  const coreDispatch = useCoreDispatch();
  const [state, dispatch] = useReducer(reducer, initialListState);
  return (
    <BlockDispatchContext value={dispatch}>
      <BlockStateContext value={state}>
        <ErrorBoundary name={`A block of type ${props.block.name}`}>
          {blockElement({ ...props, BlockItemRender: ContextBlockItem }, coreDispatch)}
        </ErrorBoundary>
      </BlockStateContext>
    </BlockDispatchContext>
  );
});
