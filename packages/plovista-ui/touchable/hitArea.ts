/** What a finger hits for sure. */
const fingerSize = 44;

/** How far the area around a control of this height (and width) has to reach beyond what is drawn. */
export function hitArea(height: number, width = fingerSize) {
  const vertical = Math.max(0, (fingerSize - height) / 2);
  const horizontal = Math.max(0, (fingerSize - width) / 2);
  return { top: vertical, bottom: vertical, left: horizontal, right: horizontal };
}
