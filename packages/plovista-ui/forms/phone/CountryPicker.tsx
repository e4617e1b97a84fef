import { useState } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { SearchBar } from '../../inputs/SearchBar';
import { AppModal } from '../../modal/AppModal';
import { ThemeText } from '../../text/ThemeText';
import { AppTouchable } from '../../touchable/AppTouchable';
import { findCountries, type PhoneCountry } from './phoneNumber';

export interface CountryPickerProps {
  countries: PhoneCountry[];
  chosen?: PhoneCountry;
  isVisible: boolean;
  onChoose: (country: PhoneCountry) => void;
  onClose: () => void;
}

/** A sheet with the countries and their calling codes. */
export function CountryPicker({ isVisible, onClose, ...content }: CountryPickerProps) {
  return (
    <AppModal
      isVisible={isVisible}
      onClose={onClose}
      placement="bottom"
      label="Select Country"
      swipeToClose
      avoidKeyboard
    >
      <Countries {...content} />
    </AppModal>
  );
}

function Countries({ countries, chosen, onChoose }: Omit<CountryPickerProps, 'isVisible' | 'onClose'>) {
  const { height } = useWindowDimensions();
  const [search, setSearch] = useState('');
  return (
    // It keeps its height while the list grows shorter.
    <View style={{ height: 0.7 * height, flexShrink: 1 }}>
      <SearchBar label="Search..." setFocus={false} onChange={setSearch} />
      <FlatList
        data={findCountries(countries, search)}
        keyExtractor={({ code }) => code}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item }) => (
          <AppTouchable
            onPress={() => onChoose(item)}
            accessibilityLabel={`${item.name} +${item.callingCode}`}
            accessibilityState={{ selected: item.code === chosen?.code }}
            style={({ pressed }) => [styles.country, pressed && styles.pressed]}
          >
            <ThemeText style={styles.name} fontFamily={item.code === chosen?.code ? 'bold' : 'regular'}>
              {item.name}
            </ThemeText>
            <ThemeText color="#64748B">{`+${item.callingCode}`}</ThemeText>
          </AppTouchable>
        )}
        ListEmptyComponent={<ThemeText style={styles.nothing}>No country is called that</ThemeText>}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  country: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingHorizontal: 20,
    paddingVertical: 8,
    gap: 12,
  },
  pressed: { backgroundColor: '#F1F5F9' },
  name: { flex: 1 },
  nothing: { textAlign: 'center', padding: 24 },
});
