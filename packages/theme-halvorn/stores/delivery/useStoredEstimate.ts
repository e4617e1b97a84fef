import { isRecord } from '@plovista/platform/isRecord';
import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';
import { useQuery } from '@tanstack/react-query';
import { estimateDay, estimatesKey } from './estimateDelivery';
import { type DeliveredGarment, estimateKey } from './tatRequest';

/**
 * The last postal code for a garment or another one that is made in the same way, with the estimate if that still holds.
 */
export function useStoredEstimate(
  garment: DeliveredGarment,
): { pincode: string; message?: string } | undefined {
  const { data } = useQuery({
    queryKey: estimatesKey,
    queryFn: () => simpleLocalStore.get('deliveryData'),
    gcTime: 0,
  });
  const estimate = isRecord(data) ? data[estimateKey(garment)] : undefined;
  if (!isRecord(estimate)) return undefined;
  const message = estimate.day === estimateDay() ? String(estimate.message) : undefined;
  return { pincode: String(estimate.pincode ?? ''), message };
}
