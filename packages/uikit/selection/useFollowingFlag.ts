import { useState } from 'react';

/** A flag that the shopper changes at once, and that its owner's takes the place of whenever that one changes. */
export function useFollowingFlag(given: boolean): [flag: boolean, setFlag: (flag: boolean) => void] {
  const [flag, setFlag] = useState(given);
  const [seen, setSeen] = useState(given);
  if (given !== seen) {
    setSeen(given);
    setFlag(given);
  }
  return [flag, setFlag];
}
