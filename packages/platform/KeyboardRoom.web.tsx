import type { KeyboardRoomProps } from './KeyboardRoom';

/** A browser makes room for the keyboard by itself. */
export const KeyboardRoom = ({ children }: KeyboardRoomProps) => children;
