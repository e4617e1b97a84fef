import { outside } from './outside';

/** Runs what the app has handed over. An error of it would end the app. */
export function guard<Args extends unknown[], Result>(
  task: (...args: Args) => Result,
  ...args: Args
): Result | undefined {
  try {
    return task(...args);
  } catch (error) {
    outside.fail(error);
    return undefined;
  }
}

export const later = <Args extends unknown[]>(
  task: (...args: Args) => unknown,
  delay = 0,
  ...args: Args
): number => outside.setTimer(() => void guard(task, ...args), Number(delay) || 0);

const every = <Args extends unknown[]>(task: (...args: Args) => unknown, delay = 0, ...args: Args): number =>
  outside.setTimer(() => void guard(task, ...args), Number(delay) || 0, true);

/** A task may give the next part of its work. */
interface Task {
  callback: ((isLate: boolean) => unknown) | null;
}

function work(task: Task): void {
  const next = task.callback && guard(task.callback, false);
  task.callback = typeof next === 'function' ? (next as Task['callback']) : null;
  if (task.callback) later(work, 0, task);
}

/** By it React decides what to draw first. Here everything waits for its turn. */
const scheduler = {
  unstable_ImmediatePriority: 1,
  unstable_UserBlockingPriority: 2,
  unstable_NormalPriority: 3,
  unstable_LowPriority: 4,
  unstable_IdlePriority: 5,
  unstable_getCurrentPriorityLevel: () => 3,
  unstable_now: outside.now,
  unstable_shouldYield: () => false,
  unstable_requestPaint: () => {},
  unstable_scheduleCallback(_priority: number, callback: Task['callback']): Task {
    const task = { callback };
    later(work, 0, task);
    return task;
  },
  unstable_cancelCallback(task: Task): void {
    task.callback = null;
  },
};

export const timeGlobals = {
  setTimeout: later,
  setInterval: every,
  clearTimeout: outside.clearTimer,
  clearInterval: outside.clearTimer,
  requestAnimationFrame: (task: (time: number) => void) => later(() => task(outside.now()), 16),
  cancelAnimationFrame: outside.clearTimer,
  nativeRuntimeScheduler: scheduler,
};
