/*
 * Builds a page that plays one video in three ways: at once, on request, and while it is in view.
 */
import { block, paragraph, screen, space } from '../../build';
import type { Page } from '../../page';
import { example } from './example';

export const videos: Page = ({ origin }) => {
  // The size, 640 by 360, is that of the preview picture too, so both have the shape 16 to 9.
  const video = {
    url: `${origin}/plovista/files/loom.mp4`,
    sourceUrl: `${origin}/plovista/files/loom.mp4`,
    previewUrl: `${origin}/shopify/files/loom-640x360.jpg`,
    meta: { width: 640, height: 360 },
  };
  // The 400 of padding pushes the last video down, so that scrolling brings it into view.
  return {
    title: 'Videos',
    attributes: screen,
    blocks: [
      paragraph('Twill, thread by thread.', { paddingTop: 24 }),
      block('video', { video, muted: true, repeat: true, controls: true }),
      example(
        'Starts when it is asked to',
        block('video', { video, muted: true, paused: true, controls: true }),
      ),
      paragraph('The next one plays only while you can see it.', { paddingTop: 24, paddingBottom: 400 }),
      block('video', { video, muted: true, repeat: true, playOnVisibility: true, height: 300 }),
      space(40),
    ],
  };
};
