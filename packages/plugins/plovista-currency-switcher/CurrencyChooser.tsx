/*
 * Shows the currencies as a group of radio rows and turns a press into a SET_CURRENCY action. The
 * check mark follows the stored choice and not the press, so it stays where it was when the change
 * fails.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { useAppStorage } from '@plovista/core/state/appStorage';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { entriesOf, type ListAttribute } from '@plovista/core/template/toList';
import { ActionBar } from '@plovista/ui/rows/ActionBar';
import { useState } from 'react';
import { ScrollView, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Currency } from './chosenCurrency';

interface ChooserAttributes {
  items?: ListAttribute<Currency>;
  containerStyle?: ViewStyle;
}

/** The currencies that prices can be read in. */
export function CurrencyChooser({ attributes, onAction }: BlockViewProps<ChooserAttributes>) {
  const chosen = useAppStorage((state) => state.plovista_currency_switcher);
  const { bottom } = useSafeAreaInsets();
  const [isChanging, runAlone] = useSingleRun();
  const [pressed, setPressed] = useState<string>();

  const choose = (currency: Currency) =>
    runAlone(async () => {
      // Set before the action is awaited, so that the pressed row can show that it is loading
      // meanwhile.
      setPressed(currency.currency_code);
      // setCurrency stores the default_currency it is given. Without it the new choice would have
      // no base, and the next change would end early. It stands after the spread, so it wins over
      // a field of the list's entry.
      const params = { ...currency, default_currency: chosen?.default_currency };
      await onAction?.({ action: 'SET_CURRENCY', params });
    });

  return (
    <ScrollView
      accessibilityRole="radiogroup"
      showsVerticalScrollIndicator={false}
      style={attributes.containerStyle}
      contentContainerStyle={{ paddingBottom: bottom }}
    >
      {entriesOf(attributes.items).map((currency) => {
        const { currency_code: code, currency_name: title } = currency;
        const isChosen = code === chosen?.currency_code;
        // The pressed code is never cleared, so isChanging is what ends the loading.
        const loading = isChanging && code === pressed;
        return (
          <ActionBar
            key={code}
            attributes={{ title, loading, rightIcon: isChosen ? 'check-circle' : 'circle' }}
            isSelected={isChosen}
            onPress={() => void choose(currency)}
          />
        );
      })}
    </ScrollView>
  );
}
