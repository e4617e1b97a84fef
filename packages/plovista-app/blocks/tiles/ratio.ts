export interface ImageBox {
  width?: number | string;
  height?: number | string;
}

/** Width divided by height, or nothing where that gives no usable number. */
export function ratioOf(box: ImageBox | undefined): number | undefined {
  const ratio = Number(box?.width) / Number(box?.height);
  return Number.isFinite(ratio) && ratio > 0 ? ratio : undefined;
}
