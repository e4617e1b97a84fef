import { createAnswerOrder } from '@plovista/core/dataSources/answerOrder';
import { applyFilters } from '@plovista/core/hooks/bus';
import { useFresh } from '@plovista/core/hooks/drawing';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import { logError } from '@plovista/core/log/developerLog';
import { appStorageApi, useAppStorage } from '@plovista/core/state/appStorage';
import { useEffect, useEffectEvent, useState } from 'react';

interface Product {
  id?: string;
}

interface DeliveryOptions {
  /** The postal code to look up; without it, the one that the shopper looked up last. */
  pincode?: string;
  product?: Product;
}

interface Delivery {
  deliveryData: false;
  product?: Product;
}

type Checker = (pincode: string, about: Delivery) => unknown[] | Promise<unknown[]>;

declare module '@plovista/core/state/appStorage' {
  interface AppStorage {
    /** The postal code that the shopper looked up last. */
    delivery_pincode?: string | null;
  }
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'delivery-info-checker-function': (checker: Checker | null, about: Delivery) => Checker | null;
    'delivery-info-checker-response': AsyncFilter<unknown[], [about: Delivery & { pincode: string }]>;
    'plovista-delivery-checker-initial-pincode': (pincode: string) => string;
  }
}

/** The checker is a plug-in's or a theme's; without one nothing is known. */
async function askChecker(pincode: string, product: Product | undefined): Promise<unknown[]> {
  const context: Delivery = { deliveryData: false, product };
  const checker = applyFilters('delivery-info-checker-function', null, context);
  if (typeof checker !== 'function') return [];
  const answer = await checker(pincode, context);
  return applyFilters('delivery-info-checker-response', answer, { pincode, ...context });
}

const storedPincode = () => appStorageApi().getState().delivery_pincode;

/** When a product can be delivered to a postal code, in the words of whoever knows. */
export function useDeliveryInfoByPincode({ pincode: given = '', product }: DeliveryOptions = {}) {
  const stored = useAppStorage((state) => state.delivery_pincode);
  const known = given || stored;
  const pincode = useFresh(() => known || applyFilters('plovista-delivery-checker-initial-pincode', given));
  const [deliveryInfos, setDeliveryInfos] = useState<unknown[]>([]);
  const [isLoading, setLoading] = useState(false);
  const [follow] = useState(createAnswerOrder);

  const fetchDeliveryInfo = async (asked: string, saves = true): Promise<void> => {
    setLoading(true);
    await follow({ asked, id: product?.id }, askChecker(asked, product), {
      onAnswer(infos) {
        setDeliveryInfos(infos);
        setLoading(false);
        if (saves && storedPincode() !== asked)
          appStorageApi().getState().setkeyValue('delivery_pincode', asked);
      },
      onFailure(error) {
        logError('Error fetching delivery info:', error);
        setLoading(false);
      },
    });
  };

  // What is only proposed is not what the shopper looked up.
  const lookUp = useEffectEvent((asked: string) => void fetchDeliveryInfo(asked, Boolean(known)));
  const id = product?.id;
  useEffect(() => {
    if (pincode && id) lookUp(pincode);
  }, [pincode, id]);

  return { deliveryInfos, isLoading, pincode, fetchDeliveryInfo };
}
