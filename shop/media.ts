import shop from '../shop.json';

const fileStore = `https://${shop.storeDomain}/files`;

/** A picture in the shop's file store. Its name says what it shows and its size, so that it can be drawn to order. */
export const mediaUrl = (name: string, width: number, height: number): string =>
  `${fileStore}/${name}-${width}x${height}.jpg`;

/** The file store numbers its media; here the number follows from the name. */
function mediaId(name: string): string {
  const number = [...name].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 1e13, 1);
  return `gid://shopify/MediaImage/${number}`;
}

/** A media record as settings hold it. Width and height are the picture's own, in pixels. */
export const image = (name: string, width: number, height: number) => ({
  id: mediaId(name),
  url: mediaUrl(name, width, height),
  meta: { width, height },
  title: name,
});

export const videoUrl = (name: string): string => `${fileStore}/${name}.mp4`;

/** The picture before a video plays has the video's name and size. */
export const video = (name: string, width: number, height: number) => ({
  ...image(name, width, height),
  url: videoUrl(name),
  sourceUrl: videoUrl(name),
  previewUrl: mediaUrl(name, width, height),
});
