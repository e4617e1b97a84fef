/** What a modal's frame gets so that its content behaves the same everywhere. A phone needs nothing of it. */
export const modalFrame = {};
