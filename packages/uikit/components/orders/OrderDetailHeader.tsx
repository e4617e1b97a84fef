import type { BlockViewProps } from '@plovista/app/types';
import { useFilter } from '@plovista/core/hooks/drawing';
import { markFromOutside } from '@plovista/core/template/outside';
import { type ListAttribute, toList } from '@plovista/core/template/toList';
import { isRecord } from '@plovista/platform/isRecord';
import { Button } from '@plovista/ui/base/button/Button';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { View } from 'react-native';
import { OrderHead } from './OrderHead';
import { statusTone } from './orderStatus';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** Where an order can be followed on its way. */
    'shopify-order-track-url': (url: string | undefined, about: { order: unknown }) => string | undefined;
  }
}

interface Fulfilment {
  trackingInfo?: ListAttribute<{ url?: string; number?: string }> | null;
}

interface OrderDetailHeaderAttributes {
  orderId?: string | number;
  numberOfItems?: number;
  status?: string;
  orderDate?: string;
  /** How far the payment is. */
  paymentMethod?: string;
  orderFulfillment?: ListAttribute<Fulfilment>;
}

type OrderDetailHeaderProps = Pick<
  BlockViewProps<OrderDetailHeaderAttributes>,
  'attributes' | 'blockData' | 'onAction'
>;

/** Heads the page of an order, with the way to follow its first parcel and what plug-ins have to offer. */
export function OrderDetailHeader({ attributes, blockData, onAction }: OrderDetailHeaderProps) {
  const { orderId = '', numberOfItems = 0, status = '', orderDate, paymentMethod = '' } = attributes;
  const { spacing } = usePvThemeState();
  const [fulfilment] = toList(attributes.orderFulfillment);
  const [tracking] = toList(fulfilment?.trackingInfo);
  const order = (isRecord(blockData) && blockData.node) || blockData;
  const url = useFilter('shopify-order-track-url', tracking?.url, { order });
  const footers = useFilter('plovista-order-detail-footer', []);

  const track = () =>
    // A courier's page has no business with the app's actions.
    void onAction?.(markFromOutside({ type: 'TRACK_ORDER', params: { url, orderId } }));
  return (
    <OrderHead
      status={status}
      tone={statusTone(status)}
      order={`Order Id: #${orderId} (${numberOfItems} Items)`}
      orderDate={orderDate}
      payment={['Payment status', paymentMethod]}
    >
      <View style={{ flexDirection: 'row', paddingTop: spacing.small, paddingBottom: spacing.nano }}>
        {tracking?.number ? (
          <Button small status="dark" onPress={track}>{`Track order - #${tracking.number}`}</Button>
        ) : null}
      </View>
      {footers.map((FooterItem, index) => (
        <FooterItem key={`footer-items-${index}`} attributes={attributes} onAction={onAction} />
      ))}
    </OrderHead>
  );
}
