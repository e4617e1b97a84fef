import { Touchable } from '@plovista/platform/touchable';
import { StyleSheet } from 'react-native';
import { useTranslate } from '../theme/translations';
import { CategoryText } from './CategoryText';

/** The way out of a page or a list that has failed, or has nothing to show. */
export function StateButton({ onPress, children }: { onPress: () => void; children: string }) {
  const translate = useTranslate();
  return (
    <Touchable onPress={onPress} style={styles.button}>
      <CategoryText status="white">{translate(children)}</CategoryText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 44,
    justifyContent: 'center',
    backgroundColor: '#1E293B',
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 8,
  },
});
