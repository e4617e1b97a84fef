import { outside } from './outside';
import { later } from './time';

type End = (result: { finished: boolean; value?: number }) => void;

interface Animation {
  toValue?: number;
  /** -1 for one that never ends. */
  iterations?: number;
}

const running = new Map<number, { timer: number; end: End }>();

/** Leaves the app with the value that its animation has come to. */
function finish(id: number, finished: boolean, value?: number): void {
  const animation = running.get(id);
  if (!animation) return;
  running.delete(id);
  outside.clearTimer(animation.timer);
  animation.end({ finished, value });
}

/** Moves nothing on the way, but tells when it would be over: only then does a screen go that was left. */
export const animatedModule = {
  startAnimatingNode(id: number, _node: number, { toValue, iterations }: Animation, end: End): void {
    running.set(id, { timer: iterations === -1 ? 0 : later(finish, 50, id, true, toValue), end });
  },
  stopAnimation: (id: number): void => finish(id, false),
};
