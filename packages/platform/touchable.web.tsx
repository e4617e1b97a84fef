import { Pressable, type PressableProps, View } from 'react-native';

/** A browser knows no `hitSlop`: an unseen view that reaches beyond the control takes presses in its place. */
function Reach({ hitSlop }: Pick<PressableProps, 'hitSlop'>) {
  if (!hitSlop) return null;
  const by =
    typeof hitSlop === 'number' ? { top: hitSlop, bottom: hitSlop, left: hitSlop, right: hitSlop } : hitSlop;
  const style = {
    position: 'absolute',
    top: -(by.top ?? 0),
    bottom: -(by.bottom ?? 0),
    left: -(by.left ?? 0),
    right: -(by.right ?? 0),
  } as const;
  return <View style={style} aria-hidden />;
}

const takenBySpace = ['checkbox', 'menuitem', 'option', 'radio', 'switch', 'tab'];

/** Space presses buttons by itself, but not what is ticked or chosen. */
const keys = {
  onKeyDown(event: KeyboardEvent): void {
    const { key, repeat, target, currentTarget } = event;
    if (key !== ' ' || repeat || target !== currentTarget || !(target instanceof HTMLElement)) return;
    if (!takenBySpace.includes(target.getAttribute('role') ?? '')) return;
    event.preventDefault();
    target.click();
  },
};

export const Touchable = ({ hitSlop, children, ...props }: PressableProps) => (
  <Pressable accessibilityRole="button" {...keys} {...props}>
    {(state) => (
      <>
        <Reach hitSlop={hitSlop} />
        {typeof children === 'function' ? children(state) : children}
      </>
    )}
  </Pressable>
);
