import { useState } from 'react';

/** A value that the caller changes at will, until the one that it is given changes and takes its place. */
export function useFollowing<T>(given: T): [value: T, setValue: (value: T) => void] {
  const [value, setValue] = useState(given);
  const [followed, setFollowed] = useState(given);
  if (followed !== given) {
    setFollowed(given);
    setValue(given);
  }
  return [value, setValue];
}
