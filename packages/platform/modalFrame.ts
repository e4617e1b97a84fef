/** For the `ref` of a modal whose content says that it is a dialog. A phone needs nothing of it. */
export const modalFrame: ((frame: unknown) => void) | undefined = undefined;
