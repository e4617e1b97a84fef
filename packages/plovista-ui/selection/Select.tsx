/*
 * Puts a label, a hint and an error around a `DropDown` and holds no state: `value` comes from the
 * caller, and a choice goes back through `onChange` as the option's value, not as the option.
 * Props that aren't named here are gathered into `listProps`, so settings for the list can be
 * given straight to the select. Hint and error stand outside the part that `style` applies to, and
 * both show when both are given.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DropDown, type DropDownOption, type DropDownProps } from '../inputs/DropDown';
import { ThemeText } from '../text/ThemeText';

/**
 * Takes null and undefined out of the type, so that `SelectProps` has an object type to extend.
 */
type ListProps = NonNullable<DropDownProps<DropDownOption>['listProps']>;

/**
 * The list's own `value` and `onChange` are left out because the select declares both again with
 * its own types.
 */
export interface SelectProps extends Omit<ListProps, 'value' | 'onChange'> {
  options?: DropDownOption[];
  value?: unknown;
  /** Gets the value of the chosen option. */
  onChange?: (value: string) => void;
  /**
   * Stands in for a missing placeholder too. An empty label draws nothing above the box.
   */
  label?: string;
  /** What is chosen here, as in "Select Size". */
  placeholder?: string;
  leftIconName?: string;
  helperText?: string;
  error?: string;
  style?: StyleProp<ViewStyle>;
  selectBoxStyle?: StyleProp<ViewStyle>;
  /**
   * Accepted but picked out of the rest props, so it doesn't reach the list. The drop-down's
   * `name` is the placeholder instead.
   */
  name?: string;
}

/** One of many, from a list that can be searched. The caller keeps what is chosen. */
export function Select({
  options = [],
  value,
  onChange,
  label,
  placeholder = label,
  leftIconName,
  helperText,
  error,
  style,
  selectBoxStyle,
  name: _,
  ...listProps
}: SelectProps) {
  return (
    <View>
      <View style={style}>
        {label ? (
          <ThemeText size="sm" style={styles.label}>
            {label}
          </ThemeText>
        ) : null}
        <DropDown
          options={options}
          value={value}
          onChange={(option) => onChange?.(option.value)}
          name={placeholder}
          leftIconName={leftIconName}
          iconColors={['#9E9E9E', '#212121']}
          height={40}
          style={[styles.box, selectBoxStyle]}
          openStyle={styles.open}
          textStyle={styles.chosen}
          placeholderStyle={styles.placeholder}
          listProps={listProps}
        />
      </View>
      {helperText ? (
        <ThemeText size="sm" color="#868E96" style={styles.hint}>
          {helperText}
        </ThemeText>
      ) : null}
      {error ? (
        <ThemeText size="sm" color="#E03131" style={styles.hint}>
          {error}
        </ThemeText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  label: { marginBottom: 4 },
  box: { paddingHorizontal: 8, borderWidth: 1, borderColor: '#E8ECF4', borderRadius: 6 },
  open: { borderBottomColor: '#212121' },
  chosen: { fontSize: 16 },
  placeholder: { fontSize: 15 },
  hint: { marginTop: 4 },
});
