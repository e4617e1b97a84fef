/*
 * Shows the hours, minutes and seconds until the next drop over a shaded foot. A timer renews the
 * current time each second, and the rest is worked out from it on every render, so no count is
 * kept that could drift.
 */
import { Fragment, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { FootShade } from '../ui/FootShade';
import { HvnText } from '../ui/HvnText';
import { dropTime, nextDropTime } from './dailyDrops';

const { spacing } = HvnStyleTokens;
const second = 1000;

/** What is left of the time until then, each part with at least two digits. */
export function timeLeft(milliseconds: number): [value: string, unit: string][] {
  // A part of a second that has begun is dropped. 86,399,000 milliseconds are 86,399 seconds and
  // give 23, 59 and 59. Hours are not wrapped at 24, unlike minutes and seconds at 60.
  const seconds = Math.floor(milliseconds / second);
  const parts: [number, string][] = [
    [Math.floor(seconds / 3600), 'HRS'],
    [Math.floor(seconds / 60) % 60, 'MINS'],
    [seconds % 60, 'SECS'],
  ];
  return parts.map(([value, unit]) => [String(value).padStart(2, '0'), unit]);
}

/** Counts down to the time of day at which drops go live. */
export function DropCountdown() {
  const time = dropTime();
  // The function itself is passed, so React calls it for the first render only.
  const [now, setNow] = useState(Date.now);
  // Reads the clock anew instead of subtracting a second, so late ticks do no harm. The cleanup
  // stops the timer when the countdown goes away.
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), second);
    return () => clearInterval(timer);
  }, []);

  // A time that can't be read gives now minus now, which is 0, and nothing is drawn. The same
  // happens at the very moment of the drop; the timer runs on, and the next tick counts towards
  // the following day.
  const left = (nextDropTime(time, now) ?? now) - now;
  if (left <= 0) return null;
  return (
    <FootShade style={styles.foot}>
      <HvnText face="medium" size="small" color="white" style={styles.title}>
        NEXT DROP IN
      </HvnText>
      <View style={styles.numbers} role="timer">
        {timeLeft(left).map(([value, unit], index) => (
          <Fragment key={unit}>
            {index > 0 && (
              <HvnText face="semiBold" size="xxl" color="white">
                :
              </HvnText>
            )}
            <View style={styles.part}>
              <HvnText face="semiBold" size="xxl" color="white" style={styles.number}>
                {value}
              </HvnText>
              <HvnText size="nano" color="white">
                {unit}
              </HvnText>
            </View>
          </Fragment>
        ))}
      </View>
    </FootShade>
  );
}

const styles = StyleSheet.create({
  foot: { alignItems: 'center', paddingTop: 60, paddingBottom: 46 },
  title: { letterSpacing: 2, paddingBottom: spacing.small },
  numbers: { flexDirection: 'row', gap: spacing.small },
  part: { minWidth: 48, alignItems: 'center' },
  // The digits stand still while they change.
  number: { fontVariant: ['tabular-nums'] },
});
