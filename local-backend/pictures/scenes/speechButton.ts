/*
 * Draws a brass disc with a white speech bubble and three dots on it.
 */
import { palette } from '../palette';
import type { Scene } from '../picture';
import { circle, path } from '../shapes';

/**
 * Called with 66, 90 and 114, which spaces the dots evenly about the middle at 90.
 */
const dot = (x: number) => circle(x, 84, 7, palette.ink);

/** A round button for whoever wants to talk. */
export const speechButton: Scene = {
  width: 180,
  height: 180,
  draw: () =>
    circle(90, 90, 88, palette.brass) +
    path(
      'M60 48H120Q136 48 136 64V104Q136 120 120 120H88L62 142V120H60Q44 120 44 104V64Q44 48 60 48Z',
      '#FFFFFF',
    ) +
    dot(66) +
    dot(90) +
    dot(114),
};
