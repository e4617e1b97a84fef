import type { ShopifyCartLine } from '@plovista/shopify/data/client/documents/types';
import { useCountdown } from '@plovista/ui/countdown/useCountdown';
import { BagNotice } from '../bag/BagNotice';
import { passedVisitText, visitStart } from './passedVisits';

/** Says of a line of the bag that its visit can't take place any more, as soon as the hour has come. */
export function PassedVisitNotice({ line }: { line: ShopifyCartLine }) {
  const start = visitStart(line.merchandise.sku, line.attributes)?.getTime();
  // A visit that is moved is waited for anew.
  return start === undefined ? null : <Notice key={start} start={start} />;
}

function Notice({ start }: { start: number }) {
  const isOver = useCountdown(start)[5];
  return isOver ? <BagNotice text={passedVisitText} /> : null;
}
