import type { OnAction } from '@plovista/app/types';
import type { ActionRecord } from '@plovista/core/types';
import type { StyleProp, TextStyle } from 'react-native';

/** An article as a tile shows it. */
export interface TilePost {
  title?: string;
  /** The address of its picture. */
  image?: string;
  category?: string;
  author?: string;
  content?: string;
  action?: ActionRecord;
  /** Of the tiles with their title on the picture. */
  styles?: { titleStyle?: StyleProp<TextStyle> };
}

export interface TileAttributes {
  styles?: { titleStyle?: StyleProp<TextStyle>; contentStyle?: StyleProp<TextStyle> };
  plovistaAction?: ActionRecord;
}

/** Tiles with the texts beside or below the picture run an action of their own. */
export interface TextTileProps {
  attributes: TileAttributes;
  data: TilePost;
  title?: string;
  onAction?: OnAction;
}

/** Those with the texts on it hand over what the article has. */
export interface PictureTileProps {
  data: TilePost;
  title?: string;
  onClick?: (action: ActionRecord | undefined) => void;
}

/** How high a wide picture is, for its width. */
export const wide = 0.54;
