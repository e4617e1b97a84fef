import type { BlockViewProps } from '@plovista/app/types';
import { useFresh } from '@plovista/core/hooks/drawing';
import { entriesOf } from '@plovista/core/template/toList';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { type FormFieldAttributes, useBoundValue } from '@plovista/ui/forms/useFormField';
import { DropDown } from '@plovista/ui/inputs/DropDown';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

interface SelectOption {
  label: string;
}

interface SelectAttributes extends Pick<FormFieldAttributes, 'name' | 'parentName'> {
  label?: string;
  /** An entry of the palette, which colours the label. */
  status?: string;
  leftIconName?: string;
  selectList?: SelectOption[];
  /** Counts before `selectList`. */
  selectListFn?: () => SelectOption[];
  /** The only option there is selects itself. */
  setValueIfOnlyOne?: boolean;
  defaultValue?: unknown;
}

/** One of several, whose label the page's form keeps. */
export function Select({
  attributes,
  coreDispatch,
}: Pick<BlockViewProps<SelectAttributes>, 'attributes' | 'coreDispatch'>) {
  const { label = 'Label', status = 'grey', leftIconName, selectList, selectListFn } = attributes;
  const { stored, write } = useBoundValue(attributes, coreDispatch);
  // What the function gives may have changed since the last drawing.
  const listed = useFresh(() => (selectListFn ? selectListFn() : entriesOf(selectList)));
  const options = listed.map((option) => ({ label: option.label, value: option.label }));

  const only = attributes.setValueIfOnlyOne && options.length === 1 ? options[0]?.value : undefined;
  const writeOnly = useEffectEvent(() => {
    // Each write draws the page anew.
    if (only !== undefined && only !== stored) write(only);
  });
  useEffect(() => writeOnly());

  return (
    <View style={styles.field}>
      <PlovistaText category="highlighter2" status={status}>
        {label}
      </PlovistaText>
      <DropDown
        options={options}
        value={stored}
        onChange={({ value }) => write(value)}
        name={label}
        leftIconName={leftIconName}
        iconColors={['#4f4f4f', '#1B1B1B']}
        height={44}
        style={styles.line}
        openStyle={styles.open}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { marginBottom: 12 },
  line: { borderBottomWidth: 1, borderBottomColor: '#4f4f4f' },
  open: { borderBottomColor: '#1b1b1b' },
});
