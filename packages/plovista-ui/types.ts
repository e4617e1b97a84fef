import type { BlockViewProps } from '@plovista/app/types';
import type { StyleProp, TextStyle } from 'react-native';

/**
 * What a view gets that draws a block of a page, and that other views fill in by hand as well: they leave out what
 * only a page has.
 */
export type KitViewProps<A extends object> = Pick<BlockViewProps<A>, 'attributes'> &
  Partial<Pick<BlockViewProps, 'clientId' | 'onAction' | 'onPress'>>;

/** What a view of another look lays over the texts of a shared one, by their names. */
export type TextLooks<Name extends string> = Partial<Record<Name, StyleProp<TextStyle>>>;
