import { actionOnPressHelper } from '@plovista/app/blocks/actionOnPress';
import { entriesOf } from '@plovista/core/template/toList';
import type { ActionRecord } from '@plovista/core/types';
import type { KitViewProps } from '@plovista/ui/types';
import { recordOf, type SwiperAttributes, type SwiperEntry } from './entries';
import { Pages } from './Pages';
import { SlideView } from './SlideView';

interface ImageSwiperAttributes extends SwiperAttributes {
  autoplay?: boolean;
  showsButtons?: boolean;
  showLoadingIndicator?: boolean;
  /** What a tap on any of the pictures runs. */
  plovistaAction?: ActionRecord;
}

/** Pictures to leaf through, which fill the box around them. */
export function ImageSwiper(props: KitViewProps<ImageSwiperAttributes>) {
  const { imageList, index, resizeMode, title, autoplay, showsButtons, showLoadingIndicator } =
    props.attributes;
  const press = actionOnPressHelper(props);
  const entries = entriesOf(imageList);
  const slide = (entry: SwiperEntry) => (
    <SlideView
      picture={recordOf(entry)}
      resizeMode={resizeMode}
      hasCaption={Boolean(title)}
      waits={Boolean(showLoadingIndicator)}
      onPress={press}
    />
  );
  const [only] = entries;
  if (only !== undefined && entries.length === 1) return slide(only);
  return (
    <Pages
      data={entries}
      renderItem={({ item }) => slide(item)}
      index={Number(index ?? 0)}
      autoplay={Boolean(autoplay)}
      hasArrows={Boolean(showsButtons)}
      style={{ flex: 1, ...atLeast }}
    />
  );
}

/** Where the page gives it no height. */
const atLeast = { minHeight: 200 };
