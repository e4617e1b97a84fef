import type { BlockViewProps } from '@plovista/app/types';
import { useFresh } from '@plovista/core/hooks/drawing';
import { toList } from '@plovista/core/template/toList';
import { type FormFieldAttributes, useDefaultValue, useFormValue } from '@plovista/ui/forms/useFormField';
import { DropDown } from '@plovista/ui/inputs/DropDown';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';

const { color, font, spacing } = HvnStyleTokens;

interface SelectItem {
  label: string;
}

interface SelectAttributes extends Pick<FormFieldAttributes, 'name' | 'parentName'> {
  label?: string;
  /** The caption's colour. */
  status?: string;
  leftIconName?: string;
  selectList?: SelectItem[];
  /** Counts before `selectList`. */
  selectListFn?: () => SelectItem[];
  /** The only item that there is chooses itself. */
  setValueIfOnlyOne?: boolean;
  defaultValue?: unknown;
}

/** One of many, from a list that can be searched. The form keeps its label. */
export function HvnSelect({ attributes, coreDispatch }: BlockViewProps<SelectAttributes>) {
  const { name, parentName = '_formData', label = 'Label', status = 'grey', defaultValue } = attributes;
  const { selectList, selectListFn, setValueIfOnlyOne } = attributes;
  const stored = useFormValue(attributes);
  const write = (value: unknown) => coreDispatch({ type: 'SET_VALUE', name, value, parent: parentName });

  // What the function gives may have changed since the last drawing.
  const items = useFresh(() => (selectListFn ? selectListFn() : toList(selectList)));
  const options = items.map((item) => ({ label: item.label, value: item.label }));

  useDefaultValue(defaultValue, stored, write);
  const only = setValueIfOnlyOne && options.length === 1 ? options[0]?.value : undefined;
  const chooseOnly = useEffectEvent(() => {
    if (only !== undefined && stored !== only) write(only);
  });
  // The list, the default and the form may each change by themselves.
  useEffect(() => chooseOnly());

  return (
    <View style={styles.field}>
      <HvnText size="nano" color={status} style={styles.caption}>
        {label}
      </HvnText>
      <DropDown
        options={options}
        value={stored}
        onChange={({ value }) => write(value)}
        name={label}
        leftIconName={attributes.leftIconName}
        iconColors={[color.grey, color.demiDark]}
        height={44}
        style={styles.line}
        openStyle={styles.openLine}
        textStyle={styles.text}
        placeholderStyle={styles.text}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { marginBottom: spacing.base },
  // Begins where the layout does, whatever its script.
  caption: { alignSelf: 'flex-start' },
  line: { borderBottomWidth: 1, borderColor: color.grey },
  openLine: { borderColor: color.demiDark },
  text: { fontFamily: font.family.regular, fontSize: font.size.base },
});
