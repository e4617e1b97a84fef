import { useEffect, useState } from 'react';

/** How long the shopper waits before another code can be asked for. */
export function useResendWait(wait = 30) {
  const [secondsLeft, setSecondsLeft] = useState(wait);
  const isOver = secondsLeft === 0;
  useEffect(() => {
    if (isOver) return;
    const timer = setInterval(() => setSecondsLeft((seconds) => Math.max(0, seconds - 1)), 1000);
    return () => clearInterval(timer);
  }, [isOver]);
  return { secondsLeft, isOver, startAgain: () => setSecondsLeft(wait) };
}
