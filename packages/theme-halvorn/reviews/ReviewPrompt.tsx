import { useTranslate } from '@plovista/app/theme/translations';
import type { OnAction } from '@plovista/app/types';
import { Stars } from '@plovista/shopify/blocks/reviews/Stars';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../ui/GuardedTouchable';
import { HvnText } from '../ui/HvnText';
import { WriteReviewSheet } from './WriteReviewSheet';

const { color, spacing } = HvnStyleTokens;

interface ReviewPromptProps {
  productId: string;
  /** What a screen reader calls the garment. */
  title?: string;
  onAction?: OnAction;
}

const sheet = { placement: 'bottom', cornerRadius: 20, dim: 0.7 } as const;

/** Asks whoever has ordered a garment what he thinks of it. */
export function ReviewPrompt({ productId, title = '', onAction }: ReviewPromptProps) {
  const translate = useTranslate();
  const [isWriting, setWriting] = useState(false);
  const [isSent, setSent] = useState(false);
  const content = {
    blockData: { productId },
    onAction,
    onClose: () => setWriting(false),
    setIsOpenSuccessModal: setSent,
    onCloseSuccessModal: () => setSent(false),
  };
  return (
    <>
      <GuardedTouchable
        onPress={() => setWriting(true)}
        aria-label={`${translate('Tell Us More')} ${title}`}
        style={styles.prompt}
      >
        <Stars size={16} gap={spacing.small} color={color.textOrange} />
        <HvnText size="small" color="primary">
          Tell Us More
        </HvnText>
      </GuardedTouchable>
      <AppModal {...sheet} isVisible={isWriting} onClose={content.onClose} label="Write a Review">
        <WriteReviewSheet {...content} />
      </AppModal>
      <AppModal
        {...sheet}
        isVisible={isSent}
        onClose={content.onCloseSuccessModal}
        label="Review Submitted Successfully"
      >
        <WriteReviewSheet {...content} successModal />
      </AppModal>
    </>
  );
}

const styles = StyleSheet.create({
  prompt: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    borderTopWidth: 1,
    borderTopColor: color.brightGray,
  },
});
