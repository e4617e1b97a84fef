import { type Moment, useCountdown } from '@plovista/ui/countdown/useCountdown';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { Fragment, useEffectEvent, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { UnitCard } from './UnitCard';

export interface CountdownLook {
  bgColor?: string;
  textColor?: string;
  /** What the cards change to on the last day. */
  dangerBgColor?: string;
  dangerTextColor?: string;
  /** Puts the name of a unit below its number. */
  stacked?: boolean;
  expiredText?: string;
}

interface CountdownTimerProps {
  attributes: CountdownLook & {
    targetDate?: Moment;
    onEndTimer?: (text: string) => void;
    /** "lg" writes the units out. */
    size?: string;
  };
}

const names = ['DAYS', 'HOURS', 'MINUTES', 'SECONDS'];

/** The time that is left until a moment, as cards. */
export function CountdownTimer({ attributes }: CountdownTimerProps) {
  const { targetDate, onEndTimer, size, stacked = false, expiredText = 'Expired!!' } = attributes;
  const { bgColor = '#212121', textColor = '#F8FAFC' } = attributes;
  const { dangerBgColor = bgColor, dangerTextColor = textColor } = attributes;
  const [days, hours, minutes, seconds, , isOver] = useCountdown(targetDate);

  const onEnd = useEffectEvent(() => onEndTimer?.(expiredText));
  // Whoever hides the timer does so before it is seen.
  useLayoutEffect(() => {
    if (isOver) onEnd();
  }, [isOver]);

  if (isOver) return <ThemeText fontFamily="bold">{expiredText}</ThemeText>;
  const isLarge = size === 'lg';
  const isUrgent = days < 1;
  return (
    <View style={styles.timer}>
      {[days, hours, minutes, seconds].map((count, unit) => {
        const name = names[unit] ?? '';
        return unit === 0 && count === 0 ? null : (
          <Fragment key={name}>
            <UnitCard
              count={count}
              name={isLarge ? name : name.charAt(0)}
              isLarge={isLarge}
              stacked={stacked}
              color={isUrgent ? dangerTextColor : textColor}
              backgroundColor={isUrgent ? dangerBgColor : bgColor}
            />
            {name !== 'SECONDS' && (
              <ThemeText fontFamily="bold" color={bgColor}>
                :
              </ThemeText>
            )}
          </Fragment>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  // Large texts and narrow phones get a second line.
  timer: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', gap: 4 },
});
