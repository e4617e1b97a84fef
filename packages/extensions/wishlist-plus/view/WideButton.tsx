import { Button, type ButtonProps } from '@plovista/ui/buttons/Button';
import { StyleSheet } from 'react-native';

const ink = '#151515';

/** The answers of the wish list's dialogs, one below the other. */
export const WideButton = (props: Pick<ButtonProps, 'title' | 'onPress' | 'disabled' | 'isOutline'>) => (
  <Button {...props} color={ink} buttonStyle={styles.button} />
);

const styles = StyleSheet.create({ button: { minHeight: 45, paddingHorizontal: 24, borderRadius: 16 } });
