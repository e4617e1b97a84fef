import { ErrorBoundary } from '@plovista/core/services/ErrorBoundary';
import { type ComponentType, memo } from 'react';
import { initialListState, reducer } from '../list/reducer';
import type { BlockItemProps } from '../types';
import { BlockItem } from './BlockItem';
import { BlockContextProvider } from './blockContext';

/** Draws a block with a list state of its own, and so each of its children. One that fails leaves the others alone. */
export const ContextBlockItem: ComponentType<BlockItemProps> = memo(function BlockWithContext(props) {
  return (
    <BlockContextProvider reducer={reducer} initialState={initialListState}>
      <ErrorBoundary name={`A block of type ${props.block.name}`}>
        <BlockItem {...props} BlockItemRender={ContextBlockItem} />
      </ErrorBoundary>
    </BlockContextProvider>
  );
});
