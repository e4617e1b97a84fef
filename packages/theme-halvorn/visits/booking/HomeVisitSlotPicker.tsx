/*
 * Draws a row of dates and a wrapping grid of hours, both as groups of radio buttons. It keeps no
 * choice itself: the chosen date and time come in as props, and a press goes out through
 * onSelectDate or onSelectTime. The cards for dates and for hours are both built on Choice, which
 * gives them the look, the role and the state of a radio button. Taken hours stay in the grid,
 * greyed and disabled, so it keeps its shape when another date is chosen.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import { Touchable } from '@plovista/platform/touchable';
import dayjs from 'dayjs';
import { type ReactNode, useEffect } from 'react';
import { Keyboard, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

interface HomeVisitSlotPickerProps {
  /**
   * Texts that dayjs can parse. They serve as keys and are compared with the chosen date as they
   * stand, so each may occur only once.
   */
  dates: string[];
  /** The chosen date. */
  selected: string;
  selectedTime?: string;
  onSelectDate: (date: string) => void;
  onSelectTime: (time: string) => void;
  /**
   * All the hours to draw, taken ones included. They serve as keys too, so none may occur twice.
   */
  availableSlots: string[];
  /** Those that are taken on the chosen date. */
  bookedSlots?: string[];
}

/** One of the next days, and an hour of it. */
export function HomeVisitSlotPicker({
  dates,
  selected,
  selectedTime,
  onSelectDate,
  onSelectTime,
  availableSlots,
  bookedSlots = [],
}: HomeVisitSlotPickerProps) {
  // The keyboard, with which the pincode was typed, would cover it.
  useEffect(() => Keyboard.dismiss(), []);
  return (
    <View style={styles.picker}>
      <View style={styles.heading}>
        <Title>{'Select Date '}</Title>
        <HvnText size="small" color="lightText">
          Service will take approximately 1 hour
        </HvnText>
      </View>
      <View accessibilityRole="radiogroup" style={styles.dates}>
        {dates.map((date) => (
          <HomeVisitDateCard
            key={date}
            date={date}
            selected={date === selected}
            onSelectDate={onSelectDate}
          />
        ))}
      </View>
      <Title>{'Select Time slot '}</Title>
      <View accessibilityRole="radiogroup" style={styles.times}>
        {availableSlots.map((time) => (
          <HomeVisitTimeSlotCard
            key={time}
            time={time}
            selected={time === selectedTime}
            bookedSlots={bookedSlots}
            onSelectDate={onSelectTime}
          />
        ))}
      </View>
    </View>
  );
}

const Title = ({ children }: { children: string }) => (
  <HvnText face="medium" size="md" accessibilityRole="header">
    {children}
  </HvnText>
);

interface ChoiceProps {
  label: string;
  isChosen: boolean;
  isTaken?: boolean;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Later styles win, so a card that is both chosen and taken has the colours of a taken one, while
 * aria-checked still calls it chosen. This can happen when the chosen hour turns up in
 * bookedSlots.
 */
const Choice = ({ label, isChosen, isTaken = false, onPress, style, children }: ChoiceProps) => (
  <Touchable
    role="radio"
    aria-checked={isChosen}
    aria-label={label}
    disabled={isTaken}
    onPress={onPress}
    style={[styles.card, style, isChosen && styles.chosen, isTaken && styles.taken]}
  >
    {children}
  </Touchable>
);

interface DateCardProps {
  date: string;
  selected: boolean;
  onSelectDate: (date: string) => void;
}

function HomeVisitDateCard({ date, selected, onSelectDate }: DateCardProps) {
  // One day gives three texts: for "2025-02-01" the card shows "Sat" and "1", and a screen reader
  // gets "Saturday 1 February", because the short forms alone don't name the month.
  const day = dayjs(date);
  return (
    <Choice
      label={day.format('dddd D MMMM')}
      isChosen={selected}
      onPress={() => onSelectDate(date)}
      style={styles.date}
    >
      <HvnText size="mini" color={selected ? 'textOrange' : 'lightText'} numberOfLines={1}>
        {day.format('ddd')}
      </HvnText>
      <HvnText face="medium" size="md" numberOfLines={1}>
        {day.format('D')}
      </HvnText>
    </Choice>
  );
}

interface TimeSlotCardProps {
  time: string;
  selected: boolean;
  bookedSlots: string[];
  /**
   * Receives the time, whatever its name says: the picker passes its onSelectTime here.
   */
  onSelectDate: (time: string) => void;
}

/**
 * The space that doesn't break is put only into the text on the card. The press hands back the
 * time unchanged, so it still equals its entry in availableSlots.
 */
function HomeVisitTimeSlotCard({ time, selected, bookedSlots, onSelectDate }: TimeSlotCardProps) {
  const translate = useTranslate();
  // Compared as exact text, so both lists must write an hour alike: "09 AM" would not mark "9 AM"
  // as taken.
  const isTaken = bookedSlots.includes(time);
  // Grey alone tells a screen reader nothing, so the label of a taken hour says that it is booked.
  return (
    <Choice
      label={isTaken ? `${time}, ${translate('Booked')}` : time}
      isChosen={selected}
      isTaken={isTaken}
      onPress={() => onSelectDate(time)}
      style={styles.time}
    >
      <HvnText size="small" color={isTaken ? 'textExLight' : 'primaryBlack'} style={styles.timeText}>
        {/* No line ends between an hour and its half of the day. */}
        {time.replace(/ (?=[AP]M)/g, '\u00A0')}
      </HvnText>
    </Choice>
  );
}

/**
 * A time card starts from 30% of the row. Three take 90% and leave a tenth for the two gaps, while
 * a fourth would make 120% and wraps. flexGrow then shares out what is left, so a last row with
 * fewer cards has wider ones.
 */
const styles = StyleSheet.create({
  picker: { gap: spacing.base },
  heading: { gap: spacing.nano },
  dates: { flexDirection: 'row', gap: spacing.mini, marginBottom: spacing.base },
  times: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.small },
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: color.border1,
    borderRadius: spacing.small,
    backgroundColor: color.white,
  },
  chosen: { borderColor: color.textOrange, backgroundColor: color.lightOrange },
  taken: { borderColor: color.bgExLight, backgroundColor: color.bgExLight },
  date: { flex: 1, height: 60, gap: spacing.nano },
  // Three stand side by side, whatever the width of the screen.
  time: { flexGrow: 1, flexBasis: '30%', minHeight: 52, paddingHorizontal: spacing.nano },
  timeText: { textAlign: 'center', lineHeight: 18 },
});
