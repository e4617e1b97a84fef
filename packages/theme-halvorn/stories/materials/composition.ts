import { isRecord } from '@plovista/platform/isRecord';
import type { ViewStyle } from 'react-native';
import type { Media } from '../../settings';
import type { EntryAction } from '../entryAction';

/** Fabrics that belong together, as the settings hold them. */
export interface Composition {
  /** What its frame looks like, as JSON. */
  style?: string;
  title?: string;
  description?: string;
  images?: CompositionImage[];
}

export interface CompositionImage {
  image?: Media;
  title?: string;
  description?: string;
  /** The window's width divided by these gives the card's width and the picture's height. */
  width?: string;
  height?: string;
  action?: EntryAction;
  enable_slider_animation?: boolean;
}

/** The style that an editor has written down. One that can't be read changes nothing. */
export function frameStyle(text = '{}'): ViewStyle | undefined {
  try {
    const style: unknown = JSON.parse(text);
    return isRecord(style) ? style : undefined;
  } catch {
    return undefined;
  }
}

/** The part of a width that an editor has asked for. */
export function share(width: number, divisor?: string): number {
  const number = Number(divisor);
  return number > 0 ? width / number : width;
}
