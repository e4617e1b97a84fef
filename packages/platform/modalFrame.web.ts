/**
 * A browser's modal always calls its frame modal, but a dialog only while no other modal lies over it. Screen readers
 * take the one only with the other.
 */
export function modalFrame(frame: unknown): void {
  if (frame instanceof HTMLElement) frame.removeAttribute('aria-modal');
}
