/*
 * Draws one month as a grid of days and reports the day that is pressed. The first day of the
 * shown month is the only state; the days, the empty cells before them and the limits of the
 * arrows are worked out from it at each drawing. Days are compared as text, both with the given
 * limits and with the chosen day. The choice stays with the caller, who has to hand it back as
 * `chosen` to have it marked.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import dayjs, { type Dayjs } from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { choiceState } from '../selection/choiceState';
import { ThemeText } from '../text/ThemeText';
import { AppTouchable } from '../touchable/AppTouchable';

/**
 * Sunday has to come first: `month.day()` is 0 for a Sunday and gives the number of empty cells,
 * so a month that begins on a Wednesday gets 3 of them, under Su, Mo and Tu.
 */
const weekdays = ['Su', 'Mo', 'Tu', 'We', 'Th', 'Fr', 'Sa'];
/**
 * Year first and with leading zeros, so that the order of the texts is the order of the days.
 */
const written = (day: Dayjs) => day.format('YYYY-MM-DD');

interface CalendarProps {
  /** "YYYY-MM-DD" */
  chosen?: string;
  /** No day before this one can be chosen. Without it, one can leaf through years, too. */
  from?: string;
  /** Nor one after this. */
  to?: string;
  onChoose: (day: string) => void;
}

/** One month to choose a day from, and the way to others. */
export function Calendar({ chosen, from = '', to, onChoose }: CalendarProps) {
  const translate = useTranslate();
  // dayjs makes an invalid date of an empty text, but today of undefined. This runs only at first,
  // so a later `chosen` does not turn the page.
  const [month, setMonth] = useState(() => dayjs(chosen || from || undefined).startOf('month'));
  const days = Array.from({ length: month.daysInMonth() }, (_, index) => month.add(index, 'day'));
  // With `from` on 10 May, the page of May starts on the 1st, which is not after it, and the way
  // back is closed; June leaves it open. An empty `from` sorts before any day and closes nothing.
  const isFirst = written(month) <= from;
  const isLast = to !== undefined && written(month.endOf('month')) >= to;

  const turn = (label: string, icon: string, by: number, isOff = false) => (
    <AppTouchable
      accessibilityLabel={translate(label)}
      disabled={isOff}
      onPress={() => setMonth(month.add(by, 'month'))}
      style={[styles.turn, isOff && styles.off]}
    >
      <Icon name={icon} size={22} color={ink} />
    </AppTouchable>
  );

  return (
    <View style={styles.calendar}>
      <View style={styles.head}>
        {!from && turn('Previous year', 'chevrons-left', -12)}
        {turn('Previous month', 'chevron-left', -1, isFirst)}
        <ThemeText fontFamily="medium" size="md" color={ink} accessibilityRole="header" style={styles.month}>
          {month.format('MMMM YYYY')}
        </ThemeText>
        {turn('Next month', 'chevron-right', 1, isLast)}
        {!from && turn('Next year', 'chevrons-right', 12)}
      </View>
      <View style={styles.days}>
        {weekdays.map((weekday) => (
          <View key={weekday} style={styles.day}>
            <ThemeText size="sm" color="#5B5B5B">
              {weekday}
            </ThemeText>
          </View>
        ))}
        {Array.from({ length: month.day() }, (_, index) => (
          <View key={weekdays[index]} style={styles.day} />
        ))}
        {days.map((day) => {
          const name = written(day);
          // The limits themselves can be chosen: from the 10th to the 20th, the 9th and the 21st
          // are off.
          const isOff = name < from || (to !== undefined && name > to);
          const isChosen = name === chosen;
          return (
            <AppTouchable
              key={name}
              disabled={isOff}
              accessibilityLabel={day.format('D MMMM YYYY')}
              {...choiceState(isChosen)}
              onPress={() => onChoose(name)}
              style={[styles.day, isChosen && styles.chosen]}
            >
              <ThemeText color={isChosen ? '#FFFFFF' : isOff ? '#B5B5B5' : ink}>
                {String(day.date())}
              </ThemeText>
            </AppTouchable>
          );
        })}
      </View>
    </View>
  );
}

const ink = '#151515';

const styles = StyleSheet.create({
  calendar: { width: 320, maxWidth: '100%', alignSelf: 'center', paddingBottom: 12 },
  head: { flexDirection: 'row', alignItems: 'center' },
  month: { flex: 1, textAlign: 'center' },
  turn: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.25 },
  days: { flexDirection: 'row', flexWrap: 'wrap' },
  day: { width: `${100 / 7}%`, height: 44, alignItems: 'center', justifyContent: 'center' },
  chosen: { borderRadius: 22, backgroundColor: ink },
});
