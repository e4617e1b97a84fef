import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CloseButton } from '../buttons/CloseButton';
import { ThemeText } from '../text/ThemeText';
import { AppModal } from './AppModal';

export interface BottomSheetProps {
  title?: string;
  visible?: boolean;
  setVisible?: (visible: boolean) => void;
  children?: ReactNode;
}

/** Rises from the lower edge of the screen, with a title and a way to close it. */
export function BottomSheet({ title, visible = false, setVisible, children }: BottomSheetProps) {
  const close = () => setVisible?.(false);
  return (
    <AppModal isVisible={visible} onClose={close} placement="bottom" label={title} cornerRadius={18}>
      <View style={styles.head}>
        <ThemeText size="xl" fontFamily="medium" style={styles.title}>
          {title}
        </ThemeText>
        <CloseButton size={28} onPress={close} />
      </View>
      <ScrollView style={styles.content} keyboardShouldPersistTaps="handled">
        {children}
      </ScrollView>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 16 },
  title: { flexShrink: 1 },
  content: { flexGrow: 0, flexShrink: 1 },
});
