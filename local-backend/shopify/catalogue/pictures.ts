import { gid, numberOf } from '../ids';
import type { MediaImage, Picture, Product, Video } from './records';

const shapes = { portrait: [1200, 1500], square: [1200, 1200], wide: [1600, 900] } as const;

/** A file of the shop. Its name says what it shows and its size. */
export function picture(
  file: string,
  altText: string | null = null,
  shape: keyof typeof shapes = 'portrait',
): Picture {
  const [width, height] = shapes[shape];
  return {
    __typename: 'Image',
    id: gid('ImageSource', numberOf(`${file} ${shape}`)),
    file: `${file}-${width}x${height}.jpg`,
    width,
    height,
    altText,
  };
}

const mediaOf = (image: Picture): MediaImage => ({
  __typename: 'MediaImage',
  id: gid('MediaImage', numberOf(image.file)),
  image,
});

/** The id by which metafields name a film. */
export const filmId = (file: string): string => gid('Video', numberOf(file));

/** A product's pictures, with its film after the first one. */
export function mediaList({ images, film }: Product): (MediaImage | Video)[] {
  const [first, ...others] = images.map(mediaOf);
  const video: Video | undefined = film
    ? { __typename: 'Video', id: filmId(film), file: film, previewImage: picture(film.replace('.mp4', '')) }
    : undefined;
  return [first, video, ...others].filter((entry) => entry !== undefined);
}

const files = new Map<string, MediaImage>();

/** The id by which metafields name a picture. */
export function fileId(...of: Parameters<typeof picture>): string {
  const file = mediaOf(picture(...of));
  files.set(file.id, file);
  return file.id;
}

export const fileWithId = (id: string) => files.get(id);
