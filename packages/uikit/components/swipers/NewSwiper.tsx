import { actionOnPressHelper } from '@plovista/app/blocks/actionOnPress';
import { entriesOf } from '@plovista/core/template/toList';
import type { ActionRecord } from '@plovista/core/types';
import type { KitViewProps } from '@plovista/ui/types';
import type { ViewStyle } from 'react-native';
import { recordOf, type SwiperAttributes } from './entries';
import { Pages } from './Pages';
import { SlideView } from './SlideView';

interface NewSwiperAttributes extends SwiperAttributes {
  /** False leads to the first picture, whatever `index` says. */
  goToIndexNeeded?: boolean;
  /** Gets the position of the tapped picture, counted from 0, as `indexImage`. */
  plovistaAction?: ActionRecord;
  customDotColor?: string;
  centerPagination?: boolean;
  /** Smaller dots, below the pictures. */
  smallPagination?: boolean;
}

/** The pictures of a product. Their `index` counts from 1. */
export function NewSwiper({ attributes, onAction, onPress }: KitViewProps<NewSwiperAttributes>) {
  const { imageList, index, goToIndexNeeded = true, plovistaAction, resizeMode, title } = attributes;
  const { customDotColor, centerPagination = false, smallPagination = false } = attributes;
  const entries = entriesOf(imageList);
  const pressOf = (indexImage: number) => {
    const action = plovistaAction && {
      ...plovistaAction,
      params: { ...plovistaAction.params, indexImage },
    };
    return actionOnPressHelper({ attributes: { plovistaAction: action }, onAction, onPress });
  };
  return (
    <Pages
      data={entries}
      renderItem={({ item, index: position }) => (
        <SlideView
          picture={recordOf(item)}
          resizeMode={resizeMode}
          hasCaption={Boolean(title)}
          onPress={pressOf(position)}
        />
      )}
      index={goToIndexNeeded ? Number(index ?? 1) - 1 : 0}
      activeDotColor={customDotColor}
      paginationStyle={dotLine(entries.length, centerPagination, smallPagination)}
      paginationStyleItem={dot(smallPagination, false)}
      paginationStyleItemActive={dot(smallPagination, true)}
      style={{ flex: 1, backgroundColor: '#FFFFFF' }}
    />
  );
}

function dot(isSmall: boolean, isActive: boolean): ViewStyle {
  const size = isSmall ? 6 : 8;
  return { width: isActive ? 2 * size : size, height: size, marginEnd: 4, borderRadius: 4 };
}

const dotLine = (count: number, isCentred: boolean, isSmall: boolean): ViewStyle => ({
  bottom: isSmall ? -15 : 4,
  ...(!isCentred && { start: 4, justifyContent: 'flex-start' }),
  // More dots than a line holds.
  ...(count >= 24 && { maxWidth: '90%', overflow: 'hidden' }),
});
