import { useTranslate } from '@plovista/app/theme/translations';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ThemeText } from '../text/ThemeText';
import { AppTouchable } from '../touchable/AppTouchable';
import { hitArea } from '../touchable/hitArea';

export interface AddressCardProps {
  /** Stands above the name, such as "Home". */
  addressType?: string;
  name?: string;
  formattedAddress?: string[];
  isDefault?: boolean;
  themeColor?: string;
  id?: string;
  onPress?: (address: { id?: string }) => void;
  onEdit?: () => void;
  addressSelectLoading?: boolean;
}

/** What a strip of cards leaves free, so that the next one is seen. */
const besideCard = 130;
const widestCard = 360;

/** One saved address. */
export function AddressCard({
  addressType,
  name = '',
  formattedAddress = [],
  isDefault = false,
  themeColor = '#3280FE',
  id,
  onPress,
  onEdit,
  addressSelectLoading = false,
}: AddressCardProps) {
  const translate = useTranslate();
  const { width } = useWindowDimensions();
  const labelOf = (words: string) => `${translate(words)}, ${name}`;
  return (
    <View
      style={[
        styles.card,
        {
          width: Math.min(width - besideCard, widestCard),
          borderColor: isDefault ? themeColor : 'transparent',
        },
      ]}
    >
      {addressType ? (
        <ThemeText color={themeColor} style={styles.type}>
          {addressType}
        </ThemeText>
      ) : null}
      <ThemeText size="lg" style={styles.line}>
        {name}
      </ThemeText>
      <View style={styles.address}>
        {formattedAddress.map((line, index) => (
          <ThemeText key={index} size="md" style={styles.line}>
            {line}
          </ThemeText>
        ))}
      </View>
      <View style={styles.buttons}>
        <AppTouchable
          onPress={() => onEdit?.()}
          accessibilityLabel={labelOf('EDIT')}
          hitSlop={hitArea(38)}
          style={({ pressed }) => [styles.button, styles.edit, pressed && styles.pressed]}
        >
          <ThemeText size="sm">EDIT</ThemeText>
        </AppTouchable>
        <AppTouchable
          onPress={() => onPress?.({ id })}
          accessibilityLabel={labelOf('DELIVER HERE')}
          aria-busy={addressSelectLoading}
          hitSlop={hitArea(38)}
          style={({ pressed }) => [styles.button, styles.deliver, pressed && styles.pressed]}
        >
          {addressSelectLoading ? (
            <ActivityIndicator size="small" color="#FFFFFF" />
          ) : (
            <ThemeText size="sm" color="#FFFFFF" style={styles.centered}>
              DELIVER HERE
            </ThemeText>
          )}
        </AppTouchable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 12, padding: 12, marginEnd: 12, backgroundColor: '#F1F5FA' },
  type: { marginBottom: 4 },
  // Begins where the card does, whatever its script.
  line: { alignSelf: 'flex-start' },
  address: { flexGrow: 1, marginTop: 6 },
  buttons: { flexDirection: 'row', gap: 6, marginVertical: 12 },
  button: {
    minHeight: 38,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 8,
    borderWidth: 1,
    borderRadius: 6,
  },
  edit: { flex: 2, borderColor: '#000' },
  deliver: { flex: 3, borderColor: '#1E232C', backgroundColor: '#1E232C' },
  pressed: { opacity: 0.7 },
  centered: { textAlign: 'center' },
});
