import { type HostInstance, type ScrollView, TextInput } from 'react-native';

type Scroller = HostInstance & Pick<ScrollView, 'scrollTo'>;

const isScroller = (element: object): element is Scroller => 'scrollTo' in element;

/** What stays free below the field. */
const margin = 16;

/** Scrolls to the field that is typed in, if it lies below what its page shows. */
export function revealField(): void {
  // It is typed as if there always were one.
  const field: HostInstance | null = TextInput.State.currentlyFocusedInput();
  for (let element = field?.parentElement; element; element = element.parentElement) {
    // A row that scrolls sideways is as high as what is in it.
    if (!field || !isScroller(element) || element.scrollHeight <= element.clientHeight) continue;
    const { top, bottom } = field.getBoundingClientRect();
    const page = element.getBoundingClientRect();
    const hidden = bottom + margin - page.bottom;
    // Of a field higher than the page the upper end shows.
    if (hidden > 0) element.scrollTo({ y: element.scrollTop + Math.min(hidden, top - page.top) });
    return;
  }
}
