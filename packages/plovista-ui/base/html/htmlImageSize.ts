import { lengthOf } from './cssText';

export interface Size {
  width: number;
  height: number;
}

type Length = number | `${number}%`;

const attribute = (value = ''): Length | undefined => {
  const number = Number.parseFloat(value);
  if (!(number > 0)) return undefined;
  return value.trim().endsWith('%') ? `${Math.min(number, 100)}%` : number;
};

const shapeOf = (width?: Length, height?: Length): number | undefined =>
  typeof width === 'number' && typeof height === 'number' ? width / height : undefined;

export const widescreen = 16 / 9;

/**
 * How wide a picture is drawn, and in which shape: as its style says, else its attributes, else its file, which tells
 * only once it has been read. None is wider than the room that there is.
 */
export function htmlImageSize(attribs: Record<string, string>, room: number, file?: Size) {
  const styled = { width: lengthOf(attribs.style, 'width'), height: lengthOf(attribs.style, 'height') };
  const told = { width: attribute(attribs.width), height: attribute(attribs.height) };
  const known =
    shapeOf(styled.width, styled.height) ??
    shapeOf(told.width, told.height) ??
    shapeOf(file?.width, file?.height);
  const height = styled.height ?? told.height;
  const byHeight = known && typeof height === 'number' ? height * known : undefined;
  const width =
    styled.width ?? (styled.height ? byHeight : undefined) ?? told.width ?? byHeight ?? file?.width;
  return {
    width: width === undefined || (typeof width === 'number' && width > room) ? ('100%' as const) : width,
    aspectRatio: known ?? widescreen,
    /** Nothing more needs to be known of the file. */
    isSettled: known !== undefined && width !== undefined,
  };
}
