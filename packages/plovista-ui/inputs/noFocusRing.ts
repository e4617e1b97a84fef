/** For fields whose frame shows the focus. Browsers draw their own ring at any width. */
export const noFocusRing = { outlineStyle: 'solid', outlineWidth: 0 } as const;
