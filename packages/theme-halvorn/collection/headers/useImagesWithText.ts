import { logError } from '@plovista/core/log/developerLog';
import { useSteady } from '@plovista/core/state/useSteady';
import { useEffect, useState } from 'react';
import { loadLookingForMore, type MetaobjectField } from '../../queries/loadLookingForMore';

/** Lets the collections themselves come first. */
const delay = 1000;

/** The fields of one image with text; none where the shop has it no more. */
export const fetchMetaobjectFields = async (id: string): Promise<MetaobjectField[]> =>
  (await loadLookingForMore(id)) ?? [];

/** The images with text of these ids. They change all together, and stay while the next ones can't be loaded. */
export function useImagesWithText(given: string[]): MetaobjectField[][] {
  const ids = useSteady(given);
  const [images, setImages] = useState<MetaobjectField[][]>([]);
  useEffect(() => {
    let isCurrent = true;
    const timer = setTimeout(() => {
      Promise.all(ids.map(fetchMetaobjectFields)).then(
        (loaded) => isCurrent && setImages(loaded),
        (error) => logError('The images between the collections could not be loaded', error),
      );
    }, delay);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [ids]);
  return images;
}
