/*
 * Provides the content of two sheets, the form for a new review and the thanks that follow it; the
 * parent picks one by a flag and does the opening and closing. A press on Submit checks the form
 * first, then lets one sending run at a time. An accepted answer closes the form and opens the
 * thanks a little later. A refusal or a failure ends in a message and leaves the form as it is.
 */
import type { OnAction } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { somethingWentWrong } from '@plovista/shopify/data/format/failureText';
import { isAccepted, sendReview } from '@plovista/shopify/hooks/reviews/newReview';
import { useEffect, useRef } from 'react';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnButton } from '../ui/HvnButton';
import { HvnText } from '../ui/HvnText';
import { CloseCross, TitleBar } from '../ui/TitleBar';
import { RatingField, ReviewField } from './ReviewField';
import { ReviewSentMark } from './ReviewSentMark';
import { useReviewForm } from './useReviewForm';

const { spacing } = HvnStyleTokens;

/** Phones need a moment between two sheets. */
const sheetDelay = Platform.OS === 'ios' ? 400 : 100;

interface WriteReviewSheetProps {
  blockData: { productId?: string };
  onAction?: OnAction;
  onClose: () => void;
  /** It tells that the review was sent, in place of the form. */
  successModal?: boolean;
  setIsOpenSuccessModal: (isOpen: boolean) => void;
  onCloseSuccessModal: () => void;
}

/** What stands in the sheet in which a customer reviews a garment, and in the one that thanks for it. */
export const WriteReviewSheet = ({ successModal = false, ...props }: WriteReviewSheetProps) =>
  successModal ? <ReviewSent onClose={props.onCloseSuccessModal} /> : <ReviewSheetForm {...props} />;

function ReviewSheetForm({
  blockData,
  onAction,
  onClose,
  setIsOpenSuccessModal,
}: Omit<WriteReviewSheetProps, 'successModal'>) {
  const review = useReviewForm({ blockData, onAction });
  const { name, email, rating, title, body, productId, tell } = review;
  const [isSending, runAlone] = useSingleRun();
  // A ref, because the sending goes on after an await and has to know whether the form is still
  // mounted at that point, not when the button was pressed.
  const isOpen = useRef(false);
  useEffect(() => {
    // Set in the effect and not as the initial value: where React runs an effect again after its
    // cleanup, as in strict mode, the form counts as open once more.
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  // Errors end in the catch below, so the promise given to the single run does not reject.
  const send = async () => {
    // The service takes no review that nobody has signed.
    if (!name || !email) return;
    try {
      const answer = await sendReview(productId, { name, email, rating, title, body });
      // A refusal arrives as an ordinary answer and throws nothing, so it needs its own branch.
      if (!isAccepted(answer)) {
        tell(somethingWentWrong);
        return;
      }
      // Calling onClose from a form that has gone could shut the sheet that the parent has opened
      // since.
      if (!isOpen.current) {
        // By now the shopper may write another one, which stays.
        tell('Review successfully submitted');
        return;
      }
      onClose();
      // The timer may fire after this form has unmounted, which is fine as it calls only the
      // parent's setter. On iOS the thanks follow 400 ms after the closing, elsewhere 100 ms.
      setTimeout(() => setIsOpenSuccessModal(true), sheetDelay);
    } catch (error) {
      logError('Something went wrong in submitReview hook - ', error);
      tell('Something Went wrong');
    }
  };

  return (
    <>
      <TitleBar title="Write a Review" onClose={onClose} isRuled />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.scroll}
        contentContainerStyle={styles.form}
      >
        <RatingField rating={rating} onChange={review.setRating} gap={4} />
        <ReviewField
          label="Review Title"
          autoCapitalize="sentences"
          limit={100}
          onTooLong={() => tell('Please enter maximum 100 characters.')}
          value={title}
          onChangeText={review.setTitle}
        />
        <ReviewField
          label="Details"
          multiline
          limit={1000}
          style={styles.details}
          value={body}
          onChangeText={review.setBody}
        />
        <HvnButton
          title="Submit"
          loading={isSending}
          onPress={() => review.isReady() && void runAlone(send)}
        />
      </ScrollView>
    </>
  );
}

const ReviewSent = ({ onClose }: { onClose: () => void }) => (
  <View style={styles.sent}>
    <View style={styles.corner}>
      <CloseCross onPress={onClose} />
    </View>
    <ReviewSentMark />
    <HvnText size="lg" face="medium" accessibilityRole="header" style={styles.centred}>
      Review Submitted Successfully
    </HvnText>
    <HvnText color="lightText" style={styles.centred}>
      Review is being processed. It will be reflected shortly.
    </HvnText>
  </View>
);

/**
 * The form is as high as its content, but shrinks and scrolls when the sheet has less room.
 */
const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  form: { gap: spacing.md, padding: spacing.md },
  details: { height: 120 },
  sent: { alignItems: 'center', gap: spacing.small, padding: spacing.md, paddingBottom: spacing.xl },
  corner: { alignSelf: 'flex-end' },
  centred: { textAlign: 'center' },
});
