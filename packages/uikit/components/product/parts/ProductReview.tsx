import { useTranslate } from '@plovista/app/theme/translations';
import { logError } from '@plovista/core/log/developerLog';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { entriesOf, type ListAttribute } from '@plovista/core/template/toList';
import { showAlert } from '@plovista/platform/alert';
import { isRefused, readResult } from '@plovista/shopify/actions/cart/changeBag';
import { messageAction } from '@plovista/shopify/actions/showMessage';
import { Button } from '@plovista/ui/base/button/Button';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import type { KitViewProps } from '@plovista/ui/types';
import { useState } from 'react';
import { View } from 'react-native';
import { Card } from '../../cards/Card';
import { ReviewSheet } from './ReviewSheet';

declare module '@plovista/core/hooks/points' {
  interface Actions {
    /** The app has no handler for it: a shop that takes reviews brings its own. */
    SUBMIT_PRODUCT_REVIEW: { params: { id?: string; content: string; rating: number } };
  }
}

interface ProductReviewAttributes {
  productReview?: ListAttribute<{
    avatar?: string;
    name?: string;
    rating?: string | number;
    review?: string;
  }>;
  productId?: string;
  /** False leaves the stars as they are. */
  canChange?: boolean;
}

/** What others say of a product, and the way to say something oneself. */
export function ProductReview({ attributes, onAction }: KitViewProps<ProductReviewAttributes>) {
  const { productReview, productId, canChange = true } = attributes;
  const translate = useTranslate();
  const [isOpen, setOpen] = useState(false);
  const [rating, setRating] = useState(0);
  const [content, setContent] = useState('');
  const [isSending, runAlone] = useSingleRun();

  /** What was written stays in the open sheet until the shop has it. */
  async function submit(): Promise<void> {
    const failure = translate('Something went wrong, please try again');
    try {
      const result = await onAction?.({
        action: 'SUBMIT_PRODUCT_REVIEW',
        params: { id: productId, content, rating },
      });
      const { message } = readResult(result);
      if (!result || isRefused(result)) {
        await onAction?.(messageAction(message || failure));
        return;
      }
      setRating(0);
      setContent('');
      setOpen(false);
      if (message) showAlert(translate(message));
    } catch (error) {
      logError('The review could not be sent', error);
      await onAction?.(messageAction(failure));
    }
  }

  return (
    <View>
      {entriesOf(productReview).map(({ avatar, name, rating: given, review }, index) => (
        <Card key={index} attributes={{ type: 'review', featureImg: avatar, title: name, excerpt: given }}>
          <PlovistaText status="demiDark" numberOfLines={4}>
            {review}
          </PlovistaText>
        </Card>
      ))}
      <Button small outline status="dark" onPress={() => setOpen(!isOpen)} wholeContainerStyle={centred}>
        Add Review
      </Button>
      <ReviewSheet
        isOpen={isOpen}
        setOpen={setOpen}
        rating={rating}
        setRating={canChange ? setRating : undefined}
        content={content}
        setContent={setContent}
        isSending={isSending}
        submit={() => void runAlone(submit)}
      />
    </View>
  );
}

const centred = { alignSelf: 'center', marginVertical: 12 } as const;
