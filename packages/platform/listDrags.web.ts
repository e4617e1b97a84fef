import { useEffect, useEffectEvent, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type { DragListeners, DragProps } from './listDrags';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;
type DragEvent = Exclude<keyof DragListeners, 'onScroll'>;

type Tell = (name: DragEvent, event: ScrollEvent) => void;

/** After so many milliseconds without a move a list is at rest. */
const restTime = 150;

/**
 * Browsers only report that a list scrolls. Who moves it shows in what comes before: a finger on it, which drags until
 * it is lifted and may leave the list gliding, or a wheel, which drags until the list rests. A list that moves without
 * either was moved by the app.
 */
export function watchDrags() {
  let tell: Tell = () => {};
  let isTouched = false;
  let isWheeled = false;
  let isLetGo = false;
  let state: 'rest' | 'drag' | 'glide' = 'rest';
  let last: ScrollEvent | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const enter = (next: typeof state, name: DragEvent) => {
    state = next;
    if (last) tell(name, last);
  };
  const rest = () => {
    if (isTouched) return;
    if (state === 'drag') enter('rest', 'onScrollEndDrag');
    else if (state === 'glide') enter('rest', 'onMomentumScrollEnd');
    isWheeled = false;
    isLetGo = false;
  };
  const restSoon = () => {
    clearTimeout(timer);
    timer = setTimeout(rest, restTime);
  };

  return {
    touch(): void {
      if (state === 'glide') enter('rest', 'onMomentumScrollEnd');
      isTouched = true;
      isLetGo = false;
    },
    wheel(): void {
      isWheeled = true;
      restSoon();
    },
    scroll(event: ScrollEvent): void {
      last = event;
      if (state === 'rest' && (isTouched || isWheeled)) enter('drag', 'onScrollBeginDrag');
      else if (state === 'rest' && isLetGo) enter('glide', 'onMomentumScrollBegin');
      restSoon();
    },
    release(): void {
      isTouched = false;
      if (state !== 'drag') return;
      isLetGo = true;
      enter('rest', 'onScrollEndDrag');
      restSoon();
    },
    /** Whoever is told gets a function that ends it. */
    listen(listener: Tell): () => void {
      tell = listener;
      return () => clearTimeout(timer);
    },
  };
}

export function useListDrags(listeners: DragListeners): DragProps {
  const [drags] = useState(watchDrags);
  const tell = useEffectEvent<Tell>((name, event) => listeners[name]?.(event));
  useEffect(() => drags.listen((name, event) => tell(name, event)), [drags]);
  const wheel = { onWheel: drags.wheel };
  return {
    onScroll(event) {
      drags.scroll(event);
      listeners.onScroll?.(event);
    },
    scrollEventThrottle: 16,
    onTouchStart: drags.touch,
    onTouchEnd: drags.release,
    onTouchCancel: drags.release,
    ...wheel,
  };
}
