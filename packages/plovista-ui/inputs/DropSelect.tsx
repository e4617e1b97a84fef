import { useFresh } from '@plovista/core/hooks/drawing';
import { toList } from '@plovista/core/template/toList';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemeText } from '../text/ThemeText';
import { DropDown, type DropDownOption } from './DropDown';

export interface DropSelectAttributes<T extends DropDownOption = DropDownOption> {
  label?: string;
  leftIconName?: string;
  selectList?: T[] | Record<string, T>;
  /** Counts before `selectList`. */
  selectListFn?: () => T[];
  /** The only option there is selects itself. */
  setValueIfOnlyOne?: boolean;
  onChange?: (option: T) => void;
  value?: unknown;
}

/** A drop-down list with its label, as the forms for addresses have it. The caller keeps what is chosen. */
export function DropSelect<T extends DropDownOption>({
  attributes,
}: {
  attributes: DropSelectAttributes<T>;
}) {
  const { label, leftIconName, selectList, selectListFn, setValueIfOnlyOne, onChange, value } = attributes;
  // What the function gives may have changed since the last drawing.
  const options = useFresh(() => (selectListFn ? selectListFn() : toList(selectList)));
  const only = setValueIfOnlyOne && options.length === 1 ? options[0] : undefined;

  const reportOnly = useEffectEvent(() => {
    if (only) onChange?.(only);
  });
  // Callers take the same value again for no change.
  useEffect(() => reportOnly());

  return (
    <View style={styles.frame}>
      {label ? (
        <ThemeText size="sm" color="#868E96" style={styles.label}>
          {label}
        </ThemeText>
      ) : null}
      <DropDown
        options={options}
        value={value || only?.value}
        onChange={onChange}
        name={label}
        leftIconName={leftIconName}
        iconColors={['#ccc', '#212121']}
        height={34}
        style={styles.chosen}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    marginTop: 4,
    marginBottom: 12,
    padding: 4,
    borderWidth: 1,
    borderColor: '#E8ECF4',
    borderRadius: 6,
    backgroundColor: '#FFFFFF',
  },
  // Begins where the layout does, whatever its script.
  label: { alignSelf: 'flex-start', marginStart: 4 },
  chosen: { paddingHorizontal: 4 },
});
