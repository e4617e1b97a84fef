interface BubblingEvent {
  stopPropagation(): void;
}

/** A modal lies over the page, but its events rise to whatever it was written in, which may be a button itself. */
const keepHere = (event: BubblingEvent) => event.stopPropagation();

export const modalFrame = {
  /**
   * A browser's modal always calls its frame modal, but a dialog only while no other modal lies over it. Screen readers
   * take the one only with the other.
   */
  ref(frame: unknown): void {
    if (frame instanceof HTMLElement) frame.removeAttribute('aria-modal');
  },
  onClick: keepHere,
  onKeyDown: keepHere,
};
