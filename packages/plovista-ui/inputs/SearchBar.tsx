/*
 * Draws a search field that keeps its own text and reports it in three ways. Typing and the clear
 * button both go through `change`, which stores the text, tells `onChange` at once and starts the
 * wait after which `debounceOnChange` hears of it. The keyboard's search key hands the current
 * text to `onPress` without touching that wait. When the field goes away, a waiting report is
 * dropped.
 */
import { useFieldAlign } from '@plovista/app/theme/layoutDirection';
import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { type Ref, useEffect, useState } from 'react';
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { styles as scale } from '../styles';
import { AppTouchable } from '../touchable/AppTouchable';
import { noFocusRing } from './noFocusRing';
import { whenRested } from './whenRested';

export interface SearchBarProps {
  inputRef?: Ref<TextInput>;
  /**
   * Only the text at the start; a later one does not replace what is in the field.
   */
  defaultText?: string;
  label?: string;
  /** Takes the focus as it appears. */
  setFocus?: boolean;
  searchLoading?: boolean;
  /**
   * Clearing counts as a change, too, and gives an empty text.
   */
  onChange?: (text: string) => void;
  /** The shopper starts the search. */
  onPress?: (text: string) => void;
  /** Gets the text once nothing has been typed for `debounceInterval` milliseconds. Both are read only at first. */
  debounceOnChange?: (text: string) => void;
  debounceInterval?: number;
  /** There is something to clear besides the text. */
  isClearable?: boolean;
  /** What is typed takes the place of the text. */
  selectTextOnFocus?: boolean;
  wholeContainerStyle?: StyleProp<ViewStyle>;
  fieldStyle?: StyleProp<ViewStyle>;
  /**
   * Cannot change the alignment, which is set after it.
   */
  textStyle?: StyleProp<TextStyle>;
}

/** A field to search with. */
export function SearchBar({
  inputRef,
  defaultText = '',
  label = '',
  setFocus = true,
  searchLoading = false,
  onChange,
  onPress,
  debounceOnChange,
  debounceInterval = 500,
  isClearable = false,
  selectTextOnFocus,
  wholeContainerStyle,
  fieldStyle,
  textStyle,
}: SearchBarProps) {
  const translate = useTranslate();
  const textAlign = useFieldAlign();
  const [text, setText] = useState(defaultText);
  // Made once and kept as state, because the wait has to outlast the drawing that each letter
  // causes. A new one at each drawing would know nothing of the call that is already waiting, and
  // "t", "ti" and "tie" would each be reported. The callback is therefore the one from the first
  // drawing, and should not rely on values that change later.
  const [rested] = useState(() => whenRested(debounceInterval, debounceOnChange));
  // Hands over `cancel` itself as the clean-up, which React calls when the field goes away.
  // Without it, a search could still be reported after the shopper has left.
  useEffect(() => rested.cancel, [rested]);

  // Clearing must come through here as well: the empty text then takes the place of one that still
  // waits, which would otherwise be reported after the field was emptied.
  const change = (typed: string) => {
    setText(typed);
    onChange?.(typed);
    rested.call(typed);
  };

  return (
    <View style={[styles.frame, wholeContainerStyle]}>
      <View style={[styles.field, fieldStyle]}>
        {searchLoading ? (
          <ActivityIndicator size={18} color="#0F172A" accessibilityLabel={translate('Searching')} />
        ) : (
          <Icon name="search" size={18} color="#0F172A" />
        )}
        <TextInput
          ref={inputRef}
          value={text}
          onChangeText={change}
          onSubmitEditing={() => onPress?.(text)}
          placeholder={translate(label)}
          placeholderTextColor="#64748B"
          accessibilityLabel={translate(label || 'Search')}
          autoFocus={setFocus}
          selectTextOnFocus={selectTextOnFocus}
          returnKeyType="search"
          style={[styles.input, textStyle, { textAlign }]}
        />
        {text || isClearable ? (
          <AppTouchable
            accessibilityLabel={translate('Clear')}
            onPress={() => change('')}
            style={styles.clear}
          >
            <Icon name="x" size={18} color="#0F172A" />
          </AppTouchable>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { height: 70, justifyContent: 'center', paddingHorizontal: 12, backgroundColor: '#FFFFFF' },
  field: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    paddingStart: 12,
    borderRadius: 4,
    backgroundColor: '#F2F2F2',
  },
  input: {
    flex: 1,
    minWidth: 0,
    height: 44,
    paddingHorizontal: 10,
    fontFamily: scale.fontFamily.medium,
    fontSize: 15,
    color: '#0F172A',
    ...noFocusRing,
  },
  clear: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
