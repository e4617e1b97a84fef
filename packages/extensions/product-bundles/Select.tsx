/*
 * Draws a dark button with the current choice and a bottom sheet that lists the values. It keeps
 * no state of its own: the caller holds both the chosen value and whether the sheet is open. A
 * press on the button asks to open the sheet, and a press on a line only reports the value.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { BottomSheet } from '@plovista/ui/modal/BottomSheet';
import { choiceState } from '@plovista/ui/selection/choiceState';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { StyleSheet } from 'react-native';

interface SelectProps {
  /** What is chosen, such as "Size". */
  name: string;
  /**
   * Each value also serves as the key of its line, so the values have to be distinct.
   */
  values: string[];
  /**
   * Shown as it is, without translation. While it is absent the button reads "Select" and the
   * name, such as "Select Size".
   */
  value?: string;
  isOpen: boolean;
  setOpen: (isOpen: boolean) => void;
  /**
   * Nothing here closes the sheet after a choice, so the caller has to set isOpen to false when it
   * takes the value.
   */
  onChoose: (value: string) => void;
}

/** A button that shows what is chosen, and a sheet to choose from. */
export function Select({ name, values, value, isOpen, setOpen, onChoose }: SelectProps) {
  const translate = useTranslate();
  const title = `${translate('Select')} ${translate(name)}`;
  return (
    <>
      <AppTouchable
        accessibilityLabel={value ? `${translate(name)}: ${value}` : title}
        aria-expanded={isOpen}
        onPress={() => setOpen(true)}
        hitSlop={hitArea(buttonHeight)}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <ThemeText size="sm" color="#FFFFFF" numberOfLines={1} style={styles.chosen}>
          {value ?? title}
        </ThemeText>
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={14} color="#FFFFFF" />
      </AppTouchable>
      <BottomSheet title={title} visible={isOpen} setVisible={setOpen}>
        {values.map((one) => (
          <AppTouchable
            key={one}
            {...choiceState(one === value)}
            onPress={() => onChoose(one)}
            style={({ pressed }) => [styles.line, pressed && styles.pressed]}
          >
            <ThemeText size="md" fontFamily={one === value ? 'bold' : 'regular'}>
              {one}
            </ThemeText>
          </AppTouchable>
        ))}
      </BottomSheet>
    </>
  );
}

/**
 * Sets the button's least height and is also what hitArea works from, so a change here keeps the
 * drawn size and the touch area in step.
 */
const buttonHeight = 34;

const styles = StyleSheet.create({
  button: {
    minHeight: buttonHeight,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 6,
    paddingHorizontal: 10,
    borderRadius: 4,
    backgroundColor: '#1E232C',
  },
  chosen: { flexShrink: 1 },
  line: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 16 },
  pressed: { opacity: 0.6 },
});
