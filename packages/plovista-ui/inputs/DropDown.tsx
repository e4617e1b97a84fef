import { useTextAlign } from '@plovista/app/theme/layoutDirection';
import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { Reachable } from '@plovista/platform/Reachable';
import { type ComponentProps, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Dropdown, type IDropdownRef } from 'react-native-element-dropdown';
import { styles as scale } from '../styles';
import { AppTouchable } from '../touchable/AppTouchable';

export interface DropDownOption {
  label: string;
  value: string;
}

export interface DropDownProps<T extends DropDownOption> {
  options: T[];
  value?: unknown;
  onChange?: (option: T) => void;
  /** What is chosen here, as in "Select Country". */
  name?: string;
  leftIconName?: string;
  /** The icon's colours while the list is closed and while it is open. */
  iconColors: [closed: string, open: string];
  height: number;
  style?: StyleProp<ViewStyle>;
  openStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  placeholderStyle?: StyleProp<TextStyle>;
  /** Settings of the list itself, which win over those here. */
  listProps?: Partial<ComponentProps<typeof Dropdown>>;
}

/** A list to choose from, which can be searched. */
export function DropDown<T extends DropDownOption>({
  options,
  value,
  onChange,
  name = '',
  leftIconName,
  iconColors: [closed, open],
  height,
  style,
  openStyle,
  textStyle,
  placeholderStyle,
  listProps,
}: DropDownProps<T>) {
  const translate = useTranslate();
  const textAlign = useTextAlign();
  const list = useRef<IDropdownRef>(null);
  const [isOpen, setIsOpen] = useState(false);
  const iconColor = isOpen ? open : closed;
  const chosen = options.find((option) => option.value === value);
  const invitation = `${translate('Select')} ${translate(name)}`;
  const label = chosen ? `${translate(name)}: ${chosen.label}` : invitation;
  return (
    <View style={{ height }}>
      {/* Its own field is no button to a screen reader. */}
      <Reachable isReachable={false}>
        <Dropdown
          ref={list}
          data={options}
          value={chosen ?? null}
          labelField="label"
          valueField="value"
          search
          searchPlaceholder={translate('Search...')}
          // It takes a computer's screen for a phone on its side, whose list would fill the screen.
          mode="auto"
          maxHeight={300}
          // Where there is only room above the field, the first option still comes first.
          inverted={false}
          placeholder={isOpen ? '...' : invitation}
          onFocus={() => setIsOpen(true)}
          onBlur={() => setIsOpen(false)}
          onChange={(option) => {
            setIsOpen(false);
            onChange?.(option);
          }}
          accessibilityLabel={label}
          itemAccessibilityLabelField="label"
          style={[{ height }, style, isOpen && openStyle]}
          containerStyle={styles.list}
          itemTextStyle={styles.text}
          selectedTextStyle={[styles.text, { textAlign }, textStyle]}
          placeholderStyle={[styles.text, styles.placeholder, { textAlign }, placeholderStyle]}
          inputSearchStyle={styles.search}
          renderLeftIcon={() =>
            leftIconName ? <Icon name={leftIconName} size={20} color={iconColor} style={styles.icon} /> : null
          }
          {...listProps}
        />
      </Reachable>
      <AppTouchable
        accessibilityLabel={label}
        aria-expanded={isOpen}
        disabled={listProps?.disable}
        onPress={() => list.current?.open()}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

const text = { fontSize: 14, fontFamily: scale.fontFamily.regular, color: '#1B1B1B' };

const styles = StyleSheet.create({
  list: { borderRadius: 6, overflow: 'hidden' },
  text,
  placeholder: { color: '#868E96' },
  search: { ...text, height: 40, borderRadius: 6 },
  icon: { marginEnd: 6 },
});
