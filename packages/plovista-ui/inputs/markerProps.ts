type Step = 1 | -1;

const keys: Record<string, Step | undefined> = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 };

/** Lets screen readers and keyboards move the marker of a slider, a step at a time. */
export const markerProps = (move: (step: Step) => void) => ({
  accessible: true,
  accessibilityRole: 'adjustable' as const,
  accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
  onAccessibilityAction: ({ nativeEvent }: { nativeEvent: { actionName: string } }) =>
    move(nativeEvent.actionName === 'increment' ? 1 : -1),
  focusable: true,
  onKeyDown({ nativeEvent }: { nativeEvent: { key: string } }) {
    const step = keys[nativeEvent.key];
    if (step) move(step);
  },
});
