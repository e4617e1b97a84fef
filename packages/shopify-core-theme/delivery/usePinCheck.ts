/*
 * Keeps the pin code being written, the last answer and the loading flag, and sends the questions
 * to the service. A question starts in two ways: the shopper presses the button, or a stored pin
 * code meets a product. Both go through `check`, which notes the question before it waits, so that
 * the second way does not repeat the first.
 */
import { useAsyncStorage } from '@plovista/app/theme/useAsyncStorage';
import type { OnAction } from '@plovista/app/types';
import { withdrawMessage } from '@plovista/app/ui/shortMessage';
import { createAnswerOrder } from '@plovista/core/dataSources/answerOrder';
import { emitEvent } from '@plovista/core/hooks/events';
import { logError } from '@plovista/core/log/developerLog';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { checkPincode, type Delivery } from './checkPincode';

/**
 * Adds the event to the shared list of events, so that its name and payload are type-checked where
 * it is emitted and heard.
 */
declare module '@plovista/core/hooks/points' {
  interface Events {
    pincodeCheck: (check: { pincode: string; product_name?: string }) => void;
  }
}

interface PinCheckOptions {
  product?: ProductEdge;
  onAction?: OnAction;
}

/** Asks whether a product is delivered to a pin code, and asks for the last one by itself. */
export function usePinCheck({ product, onAction }: PinCheckOptions) {
  const [stored, store] = useAsyncStorage('pincode', '');
  const [pincode, setPincode] = useState('');
  const [delivery, setDelivery] = useState<Delivery>();
  const [isLoading, setLoading] = useState(false);
  // Passed as an initialiser, so one order is created and kept for the life of the component; a
  // new one per render would know nothing of earlier questions.
  const [follow] = useState(createAnswerOrder);
  const lastQuestion = useRef('');
  const productId = product?.node.id;

  const say = (title: string) => void onAction?.({ action: 'SHOW_MESSAGE', params: { title } });

  const questionFor = (asked: string) => `${asked} ${productId}`;
  const check = async (asked: string) => {
    const question = questionFor(asked);
    lastQuestion.current = question;
    setLoading(true);
    await follow(question, checkPincode(asked, productId), {
      onAnswer(answer) {
        setDelivery(answer);
        setLoading(false);
        // The shopper may have begun to write another one.
        setPincode(asked);
      },
      onFailure(error) {
        logError('Error checking pincode', error);
        setLoading(false);
        say('Error checking pincode');
      },
    });
  };

  const checkStored = useEffectEvent(() => {
    // Storing a new one is no reason to ask for it again.
    if (questionFor(stored) === lastQuestion.current) return;
    setPincode(stored);
    void check(stored);
  });
  // Runs when either value changes, and waits until both are there.
  useEffect(() => {
    if (stored && productId) checkStored();
  }, [stored, productId]);

  return {
    pincode,
    setPincode,
    delivery,
    isLoading,
    // Leaves `pincode` alone, so the form opens with the last one.
    changePin: () => setDelivery(undefined),
    checkPin() {
      // Only the length is tested here, not that the six characters are digits.
      if (pincode.length !== 6) return say('Please enter a valid pincode');
      emitEvent('pincodeCheck', { pincode, product_name: product?.node.title });
      withdrawMessage();
      // The new stored value sets off the effect above, but by then `check` has recorded this
      // question, and the effect returns early.
      void store(pincode);
      void check(pincode);
    },
  };
}
