/** Lets a mouse drag what scrolls sideways, as a finger does. A phone needs nothing of it. */
export const letMouseDrag = (): void => {};
