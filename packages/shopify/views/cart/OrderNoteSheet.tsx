import { useFieldAlign } from '@plovista/app/theme/layoutDirection';
import { createStyleSheet, useStyles } from '@plovista/app/theme/styleSheet';
import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { Button } from '@plovista/ui/buttons/Button';
import { noFocusRing } from '@plovista/ui/inputs/noFocusRing';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { styles as scale } from '@plovista/ui/styles';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { useState } from 'react';
import { TextInput, View } from 'react-native';

interface OrderNoteSheetProps {
  isOpen: boolean;
  close: () => void;
  text: string;
  setText: (text: string) => void;
  isSaving: boolean;
  save: () => void;
}

const lines = 4;
const lineHeight = 20;

/** Where the note is written. */
export function OrderNoteSheet({ isOpen, close, text, setText, isSaving, save }: OrderNoteSheetProps) {
  const { styles, theme } = useStyles(styleSheet);
  const translate = useTranslate();
  const [isFocused, setIsFocused] = useState(false);
  const textAlign = useFieldAlign();
  return (
    <AppModal
      isVisible={isOpen}
      onClose={close}
      placement="bottom"
      label="Order Notes"
      cornerRadius={16}
      backgroundColor={theme.colors.background}
      swipeToClose
    >
      <View style={styles.content}>
        <View style={styles.head}>
          <ThemeText size="md" color={theme.colors.text}>
            Order Notes
          </ThemeText>
          <AppTouchable accessibilityLabel={translate('Close')} onPress={close} hitSlop={hitArea(18, 18)}>
            <Icon name="x" size={18} color={theme.colors.text} />
          </AppTouchable>
        </View>
        <TextInput
          testID="note-field"
          accessibilityLabel={translate('Order Notes')}
          multiline
          numberOfLines={lines}
          // What is typed while the note is on its way would be lost with the answer.
          editable={!isSaving}
          value={text}
          onChangeText={setText}
          placeholder={translate('Add your order notes here')}
          placeholderTextColor={theme.colors.placeholder}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          style={[styles.field, { textAlign }, isFocused && styles.focused]}
        />
        <Button title="Save Note" size="md" isLoading={isSaving} onPress={save} testId="save-note-button" />
      </View>
    </AppModal>
  );
}

const styleSheet = createStyleSheet(({ colors }) => ({
  content: { gap: 12, paddingHorizontal: 16, paddingBottom: 16 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  field: {
    minHeight: lines * lineHeight + 20,
    padding: 10,
    borderWidth: 0.5,
    borderColor: colors.separator,
    borderRadius: 6,
    textAlignVertical: 'top',
    fontFamily: scale.fontFamily.regular,
    fontSize: scale.size.base,
    lineHeight,
    color: colors.text,
    ...noFocusRing,
  },
  focused: { borderColor: colors.text },
}));
