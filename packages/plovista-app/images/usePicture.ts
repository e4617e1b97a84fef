import { addressOf } from './addressOf';
import { useReloading } from './useReloading';

interface PictureProps<Loaded, Failure> {
  source?: unknown;
  onLoad?: (loaded: Loaded) => void;
  onError?: (failure: Failure) => void;
}

/** What an image needs besides its other properties to be asked for again where it failed: its key, and its events. */
export function usePicture<Loaded, Failure>({ source, onLoad, onError }: PictureProps<Loaded, Failure>) {
  const [key, fail, succeed] = useReloading(addressOf(source));
  const events = {
    onLoad(loaded: Loaded) {
      succeed();
      onLoad?.(loaded);
    },
    onError(failure: Failure) {
      fail();
      onError?.(failure);
    },
  };
  return [key, events] as const;
}
