/** Where a picture stands: how much larger than the screen it is, and how far its middle is from the screen's. */
export type Placement = {
  scale: number;
  x: number;
  y: number;
};

export interface Size {
  width: number;
  height: number;
}

export const wholePicture: Placement = { scale: 1, x: 0, y: 0 };

/** How far a double tap goes in. */
export const tapScale = 2.5;
const maxScale = 5;

function within(value: number, limit: number): number {
  'worklet';
  return Math.min(Math.max(value, -limit), limit);
}

/** The nearest place at which the picture still covers the screen. */
export function settle({ scale, x, y }: Placement, { width, height }: Size): Placement {
  'worklet';
  const size = Math.min(Math.max(scale, 1), maxScale);
  const room = (size - 1) / 2;
  return { scale: size, x: within(x, width * room), y: within(y, height * room) };
}

/** Enlarges around a point of the screen, which stays where it is. */
export function zoomAt(
  from: Placement,
  scale: number,
  point: { x: number; y: number },
  size: Size,
): Placement {
  'worklet';
  const factor = scale / from.scale;
  const fromMiddle = { x: point.x - size.width / 2, y: point.y - size.height / 2 };
  return {
    scale,
    x: fromMiddle.x - (fromMiddle.x - from.x) * factor,
    y: fromMiddle.y - (fromMiddle.y - from.y) * factor,
  };
}
