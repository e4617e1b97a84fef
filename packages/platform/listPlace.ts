import type { ScrollViewProps } from 'react-native';

export type PlaceProps = Pick<ScrollViewProps, 'onScroll' | 'onContentSizeChange'>;

/** Gives the properties that keep a list at its place while another screen covers it. On a phone it stays by itself. */
export const useListPlace = (_scrollTo: (offset: number) => void): PlaceProps => ({});
