/*
 * Answers requests for films from a small set of files, several of which serve under more than one
 * name. A name is first looked up in the map, and an unknown one yields undefined before anything
 * is read.
 */
import { readFileSync } from 'node:fs';
import type { Reply } from '../http';

/** By the names that the shop has for them. */
const films = new Map([
  ['loom.mp4', 'loom.mp4'],
  ['tee-in-the-wind.mp4', 'tee-in-the-wind.mp4'],
  ['daily-drops.mp4', 'tee-in-the-wind.mp4'],
  ['store-tour.mp4', 'loom.mp4'],
  ['confidence.mp4', 'morning.mp4'],
  ['tailoring.mp4', 'seam.mp4'],
  ['fabrics.mp4', 'loom.mp4'],
  ['personal-service.mp4', 'morning.mp4'],
  ['chalk-on-cloth.mp4', 'loom.mp4'],
  ['tailor-at-work.mp4', 'seam.mp4'],
  ['single-ply-thread.mp4', 'loom.mp4'],
  ['two-ply-thread.mp4', 'yarn.mp4'],
  ['thread-count.mp4', 'yarn.mp4'],
  ['weaving.mp4', 'loom.mp4'],
  ['vesko-opening.mp4', 'doorway.mp4'],
  ['vesko-fitting.mp4', 'doorway.mp4'],
  ['community-first-fitting.mp4', 'wardrobe.mp4'],
  ['community-wedding-party.mp4', 'doorway.mp4'],
  ['community-new-job.mp4', 'wardrobe.mp4'],
]);

/** The whole of it, or the bytes that a player asks for with a header like "bytes=0-1023". */
export function bytesOf(film: Buffer, range = ''): Reply {
  const headers = { 'Content-Type': 'video/mp4', 'Accept-Ranges': 'bytes' };
  // Other forms, such as "bytes=-500" or several ranges, do not match and get the whole film.
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(range) ?? [];
  if (from === undefined) return { headers, body: film };
  const first = Number(from);
  // The header counts its last byte in, so an open or too distant end stops at length - 1: of 1000
  // bytes, "bytes=900-" gives 900 to 999.
  const last = Math.min(to ? Number(to) : film.length, film.length - 1);
  // Met when the start lies past the end of the film or the range runs backwards.
  if (first > last) return { status: 416, headers: { 'Content-Range': `bytes */${film.length}` } };
  // `subarray` leaves its end out, hence the + 1: "bytes=0-1023" sends 1024 bytes.
  return {
    status: 206,
    headers: { ...headers, 'Content-Range': `bytes ${first}-${last}/${film.length}` },
    body: film.subarray(first, last + 1),
  };
}

const read = (file: string) => readFileSync(new URL(`files/${file}`, import.meta.url));

export function film(name: string, range?: string): Reply | undefined {
  const file = films.get(name);
  return file ? bytesOf(read(file), range) : undefined;
}

/** How the film of that name begins, as a JPEG picture. */
export function firstFrame(name: string): Buffer | undefined {
  // The name comes without its ending: "tailoring" finds seam.mp4 and reads seam.jpg, which has to
  // lie beside the film.
  const file = films.get(`${name}.mp4`);
  return file ? read(file.replace('.mp4', '.jpg')) : undefined;
}
