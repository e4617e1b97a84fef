import type { BlockRecord } from './types';

export const helpers = {
  findBlockIndex: (blocks: BlockRecord[], clientId: string) =>
    blocks.findIndex((block) => block.clientId === clientId),
};

/** The identifying properties of a control. Without an id they hold nothing. */
export const testProps = (id?: string) => ({ testID: id, accessibilityLabel: id });
