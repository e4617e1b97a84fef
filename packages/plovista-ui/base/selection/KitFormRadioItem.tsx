/*
 * Draws one row of a radio choice whose state lives in the page's `_formData`, not in the
 * component. A press dispatches the item's id under the shared name, and the selector reads it
 * back to mark the row. Items of one name write to the same key, so choosing one releases the
 * others.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { usePageState } from '@plovista/core/state/pageState';
import { isRecord } from '@plovista/platform/isRecord';
import { StyleSheet, View } from 'react-native';
import { PlovistaText } from '../text/PlovistaText';
import { usePvThemeState } from '../theme/PvThemeProvider';
import { AppTouchable } from '../touchable/AppTouchable';

interface FormRadioItemAttributes {
  /** All items of one name are one choice. */
  name?: string;
  /**
   * What the form stores for the choice, compared strictly: the string '2' does not match the
   * number 2.
   */
  id?: string;
  label?: string;
  additionalText?: string;
  /** Goes into the form beside the id, as `name` with "_value" after it. */
  value?: unknown;
}

/** One of several, which the page's form keeps. */
export function KitFormRadioItem({
  attributes,
  coreDispatch,
  clientId,
}: BlockViewProps<FormRadioItemAttributes>) {
  const { name = '', id, label, additionalText, value } = attributes;
  // The row's background appends `0D`, about 5 percent opacity, to `primary` or `grey`, so both
  // need to be six-digit hex: #2FA478 becomes #2FA4780D.
  const { color } = usePvThemeState();
  // The page may have no form yet; the check keeps the lookup from failing, and the item then
  // counts as not chosen.
  const isChosen = usePageState(({ _formData: form }) => isRecord(form) && form[name] === id);
  // The parent must be the same key that the selector above reads, or a press would never show.
  const write = (key: string, written: unknown) =>
    coreDispatch({ type: 'SET_VALUE', name: key, value: written, parent: '_formData' });

  const choose = () => {
    // With the name "shipping", the id "express" and the value 12, the form gets `shipping:
    // 'express'` and `shipping_value: 12`.
    write(name, id);
    if (value) write(`${name}_value`, value);
  };
  return (
    <AppTouchable
      testId={clientId}
      accessibilityRole="radio"
      aria-checked={isChosen}
      onPress={choose}
      style={[
        styles.item,
        { borderBottomColor: color.light, backgroundColor: `${isChosen ? color.primary : color.grey}0D` },
      ]}
    >
      <View style={[styles.disc, { backgroundColor: isChosen ? color.primary : color.white }]}>
        <Icon
          name={isChosen ? 'check-circle' : 'circle'}
          size={22}
          color={isChosen ? color.white : color.grey}
        />
      </View>
      <View style={styles.texts}>
        <PlovistaText category="bodyParagraphBold">{label}</PlovistaText>
        {additionalText ? <PlovistaText status="grey">{additionalText}</PlovistaText> : null}
      </View>
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  item: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderBottomWidth: 1,
  },
  disc: { borderRadius: 99 },
  texts: { flex: 1, alignItems: 'flex-start' },
});
