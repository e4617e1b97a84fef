/*
 * Shows the configured messages in a swiper that turns only while its screen has the focus. Two
 * things decide what is seen: the ids closed since mounting, held in state, and a stored number of
 * closes, which outlives the component. Once that number reaches the limit the whole strip goes;
 * until then, closed messages return when it is mounted again.
 */
import { catchSecondTap } from '@plovista/app/navigation/SecondTapShield';
import type { BlockViewProps } from '@plovista/app/types';
import { SwiperFlatList } from '@plovista/app/ui/SwiperFlatList';
import { toInteger } from '@plovista/core/appSettings/readers';
import { logError } from '@plovista/core/log/developerLog';
import { entriesOf } from '@plovista/core/template/toList';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { addClose, countCloses } from './closeCount';
import { SlideLine } from './SlideLine';
import { useSliderSettings } from './settings';

/** Short messages in a strip that turns by itself, until the shopper has closed enough of them. */
export function StickySlider({ onAction }: BlockViewProps) {
  const { sliderList, contentKey, reloadCount } = useSliderSettings();
  const isFocused = useIsFocused();
  const { width } = useWindowDimensions();
  const [closed, setClosed] = useState<string[]>([]);
  const [isHidden, setHidden] = useState(false);
  const key = String(contentKey || 'key');
  // A limit of 0 or one that gives no number becomes 2000, so it never hides the strip from the
  // start.
  const limit = toInteger(reloadCount) || 2000;

  useEffect(() => {
    // A count that arrives after unmounting, or for an earlier key or limit, must not decide any
    // more.
    let isCurrent = true;
    countCloses(key).then(
      (count) => isCurrent && setHidden(count >= limit),
      (error) => logError('Failed to manage the hidden count', error),
    );
    return () => {
      isCurrent = false;
    };
  }, [key, limit]);

  // Ids are given before closed messages are taken out. Numbered afterwards, the follower of a
  // closed 0 would become 0 itself and vanish too.
  const slides = entriesOf(sliderList)
    .map((slide, index) => ({ ...slide, id: String(slide.id ?? index) }))
    .filter(({ id }) => !closed.includes(id));
  if (isHidden || slides.length === 0) return null;

  const close = (id: string) => {
    // The next message moves into its place.
    catchSecondTap();
    setClosed([...closed, id]);
    addClose().then(
      (count) => count >= limit && setHidden(true),
      (error) => logError('Failed to increment the hidden count', error),
    );
  };
  // One height serves all messages: the largest configured, but at least 48. Heights of 40 and 60
  // give 60, and one that is no number, such as a percentage, counts as 0.
  const height = Math.max(48, ...slides.map((slide) => Number(slide.sliderContainerStyle?.height) || 0));
  return (
    <SwiperFlatList
      data={slides}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <SlideLine slide={item} onAction={onAction} onClose={() => close(item.id)} />}
      autoplay={isFocused}
      showPagination={false}
      initialSize={{ width, height }}
      style={{ height }}
    />
  );
}
