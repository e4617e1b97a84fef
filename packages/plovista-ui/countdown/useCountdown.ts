import { readDate } from '@plovista/core/services/readDate';
import { useEffect, useState } from 'react';

export type Moment = Date | number | string | null;

const units = { day: 86_400_000, hour: 3_600_000, minute: 60_000, second: 1000 };

/** What is left as days, hours, minutes and seconds, all below zero once the moment has passed, and as a text. */
function describe(remaining: number) {
  const days = Math.floor(remaining / units.day);
  const hours = Math.floor((remaining % units.day) / units.hour);
  const minutes = Math.floor((remaining % units.hour) / units.minute);
  const seconds = Math.floor((remaining % units.minute) / units.second);
  const text = `${days > 0 ? `${days}d` : ''} ${hours}h ${minutes}m ${seconds}s`;
  return [days, hours, minutes, seconds, text] as const;
}

/** A moment that can't be read has passed, or its countdown would never end. */
const timeUntil = (end: number | undefined) => (end === undefined ? 0 : end - Date.now());

/** Counts down to a moment, else to that of the first call: [days, hours, minutes, seconds, text, whether it is over]. */
export function useCountdown(target?: Moment) {
  const [start] = useState(Date.now);
  const end = target === undefined ? start : readDate(target ?? 0)?.getTime();
  const [remaining, setRemaining] = useState(() => timeUntil(end));
  const isOver = remaining <= 0;

  // What is over stays so, also when the moment is put off afterwards.
  useEffect(() => {
    if (isOver) return;
    const timer = setInterval(() => setRemaining(timeUntil(end)), units.second);
    return () => clearInterval(timer);
  }, [end, isOver]);

  return [...describe(remaining), isOver] as const;
}
