import type { InAppPageRecord } from '@plovista/core/types';
import type { StyleProp, ViewStyle } from 'react-native';

/** The switches of a page description that its body reads. */
export interface PageAttributes {
  renderType?: string;
  ignoreScrollView?: unknown;
  renderInScroll?: unknown;
  insideSafeAreaView?: unknown;
  enableSafeAreaTopInset?: unknown;
  showsVerticalScrollIndicator?: boolean;
  horizontal?: unknown;
  numColumns?: unknown;
  flatListContentContainerStyle?: StyleProp<ViewStyle>;
  scrollViewContentContainerStyle?: StyleProp<ViewStyle>;
  rootContainerStyle?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  removeClippedSubviews?: boolean;
  removeClippedSubviewsForIOS?: boolean;
  removeClippedSubviewsForAndroid?: boolean;
}

const defaults: PageAttributes = {
  rootContainerStyle: { flex: 1 },
  contentContainerStyle: { flex: 1 },
};

export const pageAttributes = (page: InAppPageRecord): PageAttributes => page.attributes ?? defaults;

export type PageForm = 'list' | 'scroll' | 'plain';

/** A page of one block is no list unless it asks for that: the block often scrolls by itself. */
export function formOf(page: InAppPageRecord): PageForm {
  const { renderType, ignoreScrollView, renderInScroll } = pageAttributes(page);
  const isList = renderType !== 'normal' && page.blocks?.length !== 1;
  if (isList || ignoreScrollView) return 'list';
  return renderInScroll ? 'scroll' : 'plain';
}

/** A horizontal list has no columns. */
export const columnsOf = ({ horizontal, numColumns }: PageAttributes): number =>
  horizontal ? 1 : Math.max(1, Math.floor(Number(numColumns)) || 1);
