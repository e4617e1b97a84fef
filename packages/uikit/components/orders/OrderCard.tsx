import { useTranslate } from '@plovista/app/theme/translations';
import { logError } from '@plovista/core/log/developerLog';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { entriesOf } from '@plovista/core/template/toList';
import type { ActionRecord } from '@plovista/core/types';
import { messageAction } from '@plovista/shopify/actions/showMessage';
import { somethingWentWrong } from '@plovista/shopify/data/format/failureText';
import { Button } from '@plovista/ui/base/button/Button';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import type { KitViewProps } from '@plovista/ui/types';
import { StyleSheet, View } from 'react-native';
import { Badge } from '../../badge/Badge';
import { Card } from '../cards/Card';
import { canOrderAgain, statusTone } from './orderStatus';

// The shop's configuration brings the handler.
declare module '@plovista/core/hooks/points' {
  interface Actions {
    /** Gives the address of a page of the shop's web site. */
    GET_REDIRECT_URL: { params: { url: string; params?: unknown } };
  }
}

interface OrderCardAttributes {
  orderId?: string | number;
  status?: string;
  featureImg?: string;
  /** What was ordered, in words. */
  items?: string;
  numberOfItems?: number;
  totalAmount?: string;
  orderDate?: string;
  deliveryDate?: string;
  paymentMethod?: string;
  topNotice?: { message?: string; button?: { text: string; action: ActionRecord } }[];
  can_repeat_order?: boolean;
  plovistaAction?: ActionRecord;
}

/** An order in the list of a customer's orders. */
export function OrderCard({ attributes, onAction, onPress }: KitViewProps<OrderCardAttributes>) {
  const { orderId, status = '', featureImg, items, numberOfItems = 0, totalAmount } = attributes;
  const { orderDate, deliveryDate, paymentMethod, plovistaAction } = attributes;
  const { color } = usePvThemeState();
  const translate = useTranslate();
  const tone = statusTone(status);
  const notices = entriesOf(attributes.topNotice);
  const [isRunning, runAlone] = useSingleRun();

  const orderAgain = async () => {
    try {
      const url = await onAction?.({
        action: 'GET_REDIRECT_URL',
        params: { url: 'payment', params: orderId },
      });
      if (typeof url !== 'string' || !url) throw new Error('There is no page to pay on');
      await onAction?.({ action: 'OPEN_IN_WEB_VIEW', params: { title: 'Order Again', url } });
    } catch (error) {
      logError('An order could not be repeated', error);
      await onAction?.(messageAction(somethingWentWrong));
    }
  };

  return (
    <View style={[styles.frame, { borderColor: color[tone], backgroundColor: `${color[tone]}CC` }]}>
      <View style={styles.head}>
        <PlovistaText status="white" style={styles.status}>
          {['Order Status:', status.toUpperCase()]}
        </PlovistaText>
        <PlovistaText category="bodyParagraphBold" status="white">{`#${orderId ?? ''}`}</PlovistaText>
      </View>
      <View style={[styles.body, { backgroundColor: color.white }]}>
        <View>
          <Card
            attributes={{
              type: 'type-2',
              status: tone,
              title: `${translate('Order Total: ')}${totalAmount ?? ''}`,
              featureImg,
              excerpt: `${translate('Item(s): ')}${items ?? ''}`,
              plovistaAction,
            }}
            onAction={onAction}
            onPress={onPress}
          />
          <Badge text={numberOfItems >= 2 && numberOfItems} status="dark" style={styles.count} />
        </View>
        {orderDate ? <PlovistaText category="bodySubText">{['Placed on', orderDate]}</PlovistaText> : null}
        <PlovistaText category="bodySubText">{['Payment status', paymentMethod]}</PlovistaText>
        {notices.map(({ message }, index) => (
          <PlovistaText key={index} category="bodySubText">
            {[message, deliveryDate]}
          </PlovistaText>
        ))}
        <View style={styles.buttons}>
          {canOrderAgain(attributes) && (
            <Button
              small
              status="light"
              loading={isRunning}
              onPress={() => void runAlone(orderAgain)}
              wholeContainerStyle={styles.button}
            >
              Order Again
            </Button>
          )}
          {notices.map(
            ({ button }, index) =>
              button && (
                <Button
                  key={index}
                  small
                  status="light"
                  onPress={() => void onAction?.(button.action)}
                  wholeContainerStyle={styles.button}
                >
                  {button.text}
                </Button>
              ),
          )}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { marginBottom: 12, borderWidth: 1, borderRadius: 4, overflow: 'hidden' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 12, paddingVertical: 8 },
  status: { flex: 1 },
  body: { gap: 4, padding: 8 },
  count: { position: 'absolute', top: 10, start: 10 },
  buttons: { flexDirection: 'row', gap: 8, marginTop: 4 },
  button: { flex: 1 },
});
