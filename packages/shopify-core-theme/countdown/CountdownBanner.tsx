/*
 * Shows an offer with a running countdown and takes itself away when the time is up. The outer
 * component only turns the date into a key, so another date mounts a fresh inner one that is
 * visible again. The inner one keeps the settings for frame, picture and title, and passes the
 * rest on to the timer, whose callback at the end hides the whole banner.
 */
import type { BlockViewProps } from '@plovista/app/types';
import type { ActionRecord } from '@plovista/core/types';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { PressFrame } from '@plovista/ui/touchable/PressFrame';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { type CountdownLook, CountdownTimer } from './CountdownTimer';

interface CountdownAttributes extends CountdownLook {
  /** When it ends: a date as a text, or milliseconds. */
  date?: string | number;
  title?: string;
  titleColor?: string;
  featureImg?: { url?: string; width?: number; height?: number };
  backgroundColor?: string;
  plovistaAction?: ActionRecord;
}

/**
 * The least height of a banner with a picture; without one the content sets the height.
 */
const lowest = 110;

/** Settings hold milliseconds as a text. */
const readDate = (date?: string | number) => (/^\d{11,}$/.test(String(date)) ? Number(date) : date);

/** An offer with the time that is left of it. It goes when the time is up, and comes back for another date. */
export const CountdownBanner = (props: BlockViewProps<CountdownAttributes>) => (
  <Countdown key={props.attributes.date} {...props} />
);

function Countdown({ attributes, onAction, onPress }: BlockViewProps<CountdownAttributes>) {
  const { date, title, titleColor, featureImg, backgroundColor, ...look } = attributes;
  const [isHidden, setIsHidden] = useState(false);
  const { width } = useWindowDimensions();
  // Must stay below the hooks, which have to run on each render in the same order.
  if (isHidden) return null;

  const url = featureImg?.url;
  // A missing size gives NaN, which `|| 0` below turns into 0, so the height falls back to 110. A
  // picture 600 wide and 300 high gives 0.5, and a window 390 wide then makes 195.
  const ratio = Number(featureImg?.height) / Number(featureImg?.width);
  return (
    <PressFrame
      attributes={attributes}
      onAction={onAction}
      onPress={onPress}
      style={[
        styles.banner,
        { backgroundColor },
        url ? { height: Math.max(lowest, width * ratio || 0) } : null,
      ]}
    >
      {url ? <UrlImage uri={url} resizeMode="cover" style={StyleSheet.absoluteFill} /> : null}
      {title ? (
        <ThemeText size="lg" fontFamily="bold" color={titleColor} style={styles.title}>
          {title}
        </ThemeText>
      ) : null}
      <CountdownTimer
        attributes={{ ...look, targetDate: readDate(date), size: 'lg', onEndTimer: () => setIsHidden(true) }}
      />
    </PressFrame>
  );
}

const styles = StyleSheet.create({
  banner: { alignItems: 'center', justifyContent: 'center', gap: 8, padding: 12, overflow: 'hidden' },
  title: { textAlign: 'center' },
});
