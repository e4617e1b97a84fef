import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CloseButton } from '../buttons/CloseButton';
import { ThemeText } from '../text/ThemeText';
import type { TextLooks } from '../types';
import { AppModal } from './AppModal';

export interface BottomSheetProps {
  title?: string;
  subTitle?: string;
  visible?: boolean;
  setVisible?: (visible: boolean) => void;
  looks?: TextLooks<'title' | 'subTitle'>;
  children?: ReactNode;
}

/** Rises from the lower edge of the screen, with a title and a way to close it. */
export function BottomSheet({
  title,
  subTitle,
  visible = false,
  setVisible,
  looks = {},
  children,
}: BottomSheetProps) {
  const close = () => setVisible?.(false);
  return (
    <AppModal isVisible={visible} onClose={close} placement="bottom" label={title} cornerRadius={18}>
      <View style={styles.head}>
        <View style={styles.titles}>
          <ThemeText size="xl" fontFamily="medium" style={looks.title}>
            {title}
          </ThemeText>
          {subTitle ? (
            <ThemeText size="sm" color="#A9AEB7" style={looks.subTitle}>
              {subTitle}
            </ThemeText>
          ) : null}
        </View>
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
  titles: { flexShrink: 1, alignItems: 'flex-start' },
  content: { flexGrow: 0, flexShrink: 1 },
});
