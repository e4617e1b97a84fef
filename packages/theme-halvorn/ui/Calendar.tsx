import { Icon } from '@plovista/app/ui/Icon';
import { Touchable } from '@plovista/platform/touchable';
import dayjs, { type Dayjs } from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from './HvnText';

const { color, spacing } = HvnStyleTokens;

const weekdays = ['Su', 'Mo', 'Tu', 'We', 'Th', 'Fr', 'Sa'];
const written = (day: Dayjs) => day.format('YYYY-MM-DD');

interface CalendarProps {
  /** "YYYY-MM-DD" */
  chosen?: string;
  /** No day before this one can be chosen. */
  from?: string;
  /** Other days that can't be chosen. */
  isClosed?: (day: string) => boolean;
  onChoose: (day: string) => void;
}

/** One month to choose a day from, and the way to the next ones. */
export function Calendar({ chosen, from = written(dayjs()), isClosed, onChoose }: CalendarProps) {
  const [month, setMonth] = useState(() => dayjs(chosen || from).startOf('month'));
  const days = Array.from({ length: month.daysInMonth() }, (_, index) => month.add(index, 'day'));
  const isFirst = !month.isAfter(dayjs(from), 'month') && month.isSame(dayjs(from), 'month');

  const turn = (label: string, icon: string, by: number, isOff = false) => (
    <Touchable
      accessibilityLabel={label}
      disabled={isOff}
      onPress={() => setMonth(month.add(by, 'month'))}
      style={[styles.turn, isOff && styles.off]}
    >
      <Icon name={icon} size={22} color={color.primaryBlack} />
    </Touchable>
  );

  return (
    <View style={styles.calendar}>
      <View style={styles.head}>
        {turn('Previous month', 'chevron-left', -1, isFirst)}
        <HvnText face="medium" size="md" accessibilityRole="header">
          {month.format('MMMM YYYY')}
        </HvnText>
        {turn('Next month', 'chevron-right', 1)}
      </View>
      <View style={styles.days}>
        {weekdays.map((weekday) => (
          <View key={weekday} style={styles.day}>
            <HvnText size="mini" color="lightText">
              {weekday}
            </HvnText>
          </View>
        ))}
        {Array.from({ length: month.day() }, (_, index) => (
          <View key={weekdays[index]} style={styles.day} />
        ))}
        {days.map((day) => {
          const name = written(day);
          const isOff = name < from || isClosed?.(name) === true;
          const isChosen = name === chosen;
          return (
            <Touchable
              key={name}
              disabled={isOff}
              accessibilityLabel={day.format('D MMMM YYYY')}
              aria-selected={isChosen}
              onPress={() => onChoose(name)}
              style={[styles.day, isChosen && styles.chosen]}
            >
              <HvnText color={isChosen ? 'white' : isOff ? 'textExLight' : 'primaryBlack'}>
                {String(day.date())}
              </HvnText>
            </Touchable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  calendar: { width: 320, maxWidth: '100%', alignSelf: 'center', paddingBottom: spacing.base },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  turn: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.25 },
  days: { flexDirection: 'row', flexWrap: 'wrap' },
  day: { width: `${100 / 7}%`, height: 44, alignItems: 'center', justifyContent: 'center' },
  chosen: { borderRadius: 22, backgroundColor: color.primaryBlack },
});
