import { isRecord } from '@plovista/platform/isRecord';
import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';
import { useQuery } from '@tanstack/react-query';
import { estimatesKey } from './estimateDelivery';
import { type DeliveredGarment, estimateKey } from './tatRequest';

/** The last estimate for a garment or another one that is made in the same way. */
export function useStoredEstimate(
  garment: DeliveredGarment,
): { pincode: string; message: string } | undefined {
  const { data } = useQuery({
    queryKey: estimatesKey,
    queryFn: () => simpleLocalStore.get('deliveryData'),
    gcTime: 0,
  });
  const estimate = isRecord(data) ? data[estimateKey(garment)] : undefined;
  if (!isRecord(estimate)) return undefined;
  return { pincode: String(estimate.pincode ?? ''), message: String(estimate.message ?? '') };
}
