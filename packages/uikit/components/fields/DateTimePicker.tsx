import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { Button } from '@plovista/ui/base/button/Button';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { AppTouchable } from '@plovista/ui/base/touchable/AppTouchable';
import type { FormFieldAttributes } from '@plovista/ui/forms/useFormField';
import { Calendar } from '@plovista/ui/inputs/Calendar';
import { AppModal } from '@plovista/ui/modal/AppModal';
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

interface DateTimePickerAttributes extends Pick<FormFieldAttributes, 'name' | 'parentName'> {
  label?: string;
}

/** A date, which goes into the page's form. The field itself begins with its label each time it appears. */
export function DateTimePicker({
  attributes: { name, parentName = '_formData', label = '' },
  coreDispatch,
  clientId,
}: Pick<BlockViewProps<DateTimePickerAttributes>, 'attributes' | 'coreDispatch' | 'clientId'>) {
  const { color } = usePvThemeState();
  const translate = useTranslate();
  const [date, setDate] = useState<string>();
  const [isOpen, setOpen] = useState(false);
  const shown = date && dayjs(date).format('ddd MMM DD YYYY');
  const close = () => setOpen(false);

  const confirm = (day: string) => {
    setDate(day);
    // At noon, the day is the same in the form in which dates are sent.
    coreDispatch({ type: 'SET_VALUE', name, value: new Date(`${day}T12:00`), parent: parentName });
    close();
  };
  return (
    <>
      <AppTouchable
        clientId={clientId}
        accessibilityLabel={shown ? `${translate(label)}: ${shown}` : translate(label)}
        onPress={() => setOpen(true)}
        style={[styles.line, { backgroundColor: color.white, borderColor: color.light }]}
      >
        <Icon name="calendar" size={20} color={color.dark} />
        <PlovistaText status={shown ? 'dark' : 'grey'}>{shown ?? label}</PlovistaText>
      </AppTouchable>
      <AppModal isVisible={isOpen} onClose={close} label={label}>
        <DayChoice start={date} onConfirm={confirm} onCancel={close} />
      </AppModal>
    </>
  );
}

interface DayChoiceProps {
  start?: string;
  onConfirm: (day: string) => void;
  onCancel: () => void;
}

function DayChoice({ start, onConfirm, onCancel }: DayChoiceProps) {
  const [day, setDay] = useState(() => start ?? dayjs().format('YYYY-MM-DD'));
  return (
    <View style={styles.choice}>
      <Calendar chosen={day} onChoose={setDay} />
      <View style={styles.buttons}>
        <Button baseSize status="light" onPress={onCancel} wholeContainerStyle={styles.button}>
          Cancel
        </Button>
        <Button baseSize status="dark" onPress={() => onConfirm(day)} wholeContainerStyle={styles.button}>
          Confirm
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 12,
    borderBottomWidth: 1,
  },
  choice: { padding: 12, borderRadius: 8, backgroundColor: '#FFFFFF' },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
