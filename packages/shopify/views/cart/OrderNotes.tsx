import { createStyleSheet, useStyles } from '@plovista/app/theme/styleSheet';
import { logError } from '@plovista/core/log/developerLog';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { Button } from '@plovista/ui/buttons/Button';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import type { KitViewProps } from '@plovista/ui/types';
import { useState } from 'react';
import { View } from 'react-native';
import { isRefused } from '../../actions/cart/changeBag';
import { messageAction } from '../../actions/showMessage';
import { somethingWentWrong } from '../../data/format/failureText';
import { OrderNoteSheet } from './OrderNoteSheet';

interface OrderNotesProps extends KitViewProps<{ orderNote?: string | null }> {
  /** What the button says, whether there is a note or not. */
  buttonText?: string;
}

/** What the shopper wants to say about the order, and the sheet to write it in. */
export function OrderNotes({ attributes, onAction, buttonText }: OrderNotesProps) {
  const saved = attributes.orderNote || '';
  const { styles, theme } = useStyles(styleSheet);
  /** What was typed stays until the shop has it, whatever note the bag brings meanwhile. */
  const [typed, setTyped] = useState<string>();
  const text = typed ?? saved;
  const [isOpen, setIsOpen] = useState(false);
  const [isSaving, runAlone] = useSingleRun();

  const save = async () => {
    try {
      // What was typed stays in the open sheet unless it is kept.
      const result = await onAction?.({ action: 'ADD_ORDER_NOTE', params: { orderNote: text } });
      if (isRefused(result)) return;
      setIsOpen(false);
      setTyped(undefined);
    } catch (error) {
      logError('The note could not be saved', error);
      await onAction?.(messageAction(somethingWentWrong));
    }
  };

  return (
    <View style={styles.bar}>
      <View style={styles.note}>
        <ThemeText size="md" fontFamily="medium" color={theme.colors.text}>
          Order Notes
        </ThemeText>
        {saved !== '' && (
          <ThemeText size="sm" color={theme.colors.text} numberOfLines={3} testId="order-note">
            {saved}
          </ThemeText>
        )}
      </View>
      <Button
        isOutline
        size="sm"
        color={theme.colors.lightText}
        title={buttonText ?? (text === '' ? 'Add Note' : 'Edit Note')}
        testId={text === '' ? 'add-note-button' : 'edit-note-button'}
        onPress={() => setIsOpen(true)}
      />
      <OrderNoteSheet
        isOpen={isOpen}
        close={() => setIsOpen(false)}
        text={text}
        setText={setTyped}
        isSaving={isSaving}
        save={() => void runAlone(save)}
      />
    </View>
  );
}

const styleSheet = createStyleSheet(({ colors }) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderTopWidth: 1,
    borderTopColor: colors.separator,
    backgroundColor: colors.background,
  },
  note: { flex: 1, alignItems: 'flex-start', gap: 2 },
}));
