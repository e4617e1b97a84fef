import { createHash, randomUUID } from 'node:crypto';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { join, resolve } from 'node:path';
import sharp from 'sharp';
import type { Reply } from '../http';

/** What was drawn once is kept here, for every backend on this machine. */
const folder = resolve('.cache/pictures');

async function drawBitmap(svg: string): Promise<Buffer> {
  const file = join(folder, `${createHash('sha256').update(svg).digest('hex')}.webp`);
  try {
    return await readFile(file);
  } catch {
    const bytes = await sharp(Buffer.from(svg)).webp({ effort: 2 }).toBuffer();
    await mkdir(folder, { recursive: true });
    // Another backend may be reading it, so it appears as a whole.
    const draft = `${file}.${randomUUID()}`;
    await writeFile(draft, bytes);
    await rename(draft, file);
    return bytes;
  }
}

/** A drawing as phones can show it: few of their views know vector graphics. */
export const bitmap = async (svg: string): Promise<Reply> => ({
  headers: { 'Content-Type': 'image/webp', 'Cache-Control': 'max-age=3600' },
  body: await drawBitmap(svg),
});
