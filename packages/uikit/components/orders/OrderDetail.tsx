import { Icon } from '@plovista/app/ui/Icon';
import { entriesOf, type ListAttribute } from '@plovista/core/template/toList';
import { Button } from '@plovista/ui/base/button/Button';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import type { Styles } from '@plovista/ui/base/theme/styles';
import type { KitViewProps } from '@plovista/ui/types';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BlockCard } from '../cards/BlockCard';
import { Card } from '../cards/Card';
import { placeholderPicture } from '../posts/placeholderPicture';
import { TableCell } from '../rows/TableCell';
import { type Address, AddressCard } from './AddressCard';
import { OrderHead } from './OrderHead';

interface OrderDetailAttributes {
  orderId?: string | number;
  numberOfItems?: number;
  status?: string;
  orderDate?: string;
  paymentMethod?: string;
  items?: ListAttribute<{ name?: string; price_display?: string; quantity?: number }>;
  ShippingAddress?: Address;
  billingAddress?: Address;
}

interface StatusLook {
  tone: keyof Styles['color'];
  /** What the buttons below the status say. */
  buttons: string[];
}

const again = ['Order Again'];

const looks: Record<string, StatusLook> = {
  Processing: { tone: 'primary', buttons: ['Track'] },
  'On hold': { tone: 'warning', buttons: [] },
  Completed: { tone: 'success', buttons: again },
  Cancelled: { tone: 'grey', buttons: again },
  Failed: { tone: 'danger', buttons: again },
  Refunded: { tone: 'demiDark', buttons: again },
  'Pending payment': { tone: 'dark', buttons: ['Complete Order', 'Cancel Order'] },
};

const otherwise: StatusLook = { tone: 'demiDark', buttons: [] };

const sampleTags = [
  { iconName: 'tag', title: 'Blue' },
  { iconName: 'tag', title: 'M' },
];

const sampleAmounts = [
  { title: 'Sub Total', value: '₹ 5,980' },
  { title: 'Coupon Discount', value: '- ₹ 500' },
  { title: 'Shipping Cost', value: '₹ 99' },
  { title: 'Order Total', value: '₹ 5,579', type: 'total' },
];

/** The look of an order's page. Its amounts, tags and carrier are samples. */
export function OrderDetail({ attributes, onPress }: KitViewProps<OrderDetailAttributes>) {
  const { orderId = '', numberOfItems = 0, status = '', orderDate, paymentMethod = '' } = attributes;
  const { color, spacing } = usePvThemeState();
  const { tone, buttons } = (Object.hasOwn(looks, status) && looks[status]) || otherwise;
  return (
    <ScrollView style={{ backgroundColor: color.light }}>
      <OrderHead
        status={status.toUpperCase()}
        tone={tone}
        order={`Order Id: #${orderId} (${numberOfItems} Items) [displayed on top bar]`}
        orderDate={orderDate}
        payment={['Payment using', paymentMethod]}
      >
        <View style={[styles.buttons, { gap: spacing.small, marginTop: spacing.base }]}>
          {buttons.map((text) => (
            <Button key={text} small status="dark" wholeContainerStyle={styles.button}>
              {text}
            </Button>
          ))}
        </View>
        {status === 'Processing' && <Carrier />}
      </OrderHead>
      <BlockCard
        attributes={{
          title: 'Order Details',
          accessButton: 'Invoice',
          childContainerStyle: { paddingHorizontal: spacing.base, paddingBottom: spacing.base },
        }}
      >
        {entriesOf(attributes.items).map(({ name, price_display, quantity }, index) => (
          <Card
            key={index}
            attributes={{
              type: 'type-2',
              featureImg: placeholderPicture(name),
              title: name,
              excerpt: `${price_display} x ${quantity}`,
              meta: sampleTags,
            }}
          />
        ))}
        {sampleAmounts.map((line) => (
          <TableCell key={line.title} attributes={line} />
        ))}
      </BlockCard>
      <AddressCard title="Shipping Address" address={attributes.ShippingAddress} />
      <AddressCard title="Billing Address" address={attributes.billingAddress} />
      <Button onPress={onPress} wholeContainerStyle={{ margin: spacing.base }}>
        Continue Shopping
      </Button>
    </ScrollView>
  );
}

function Carrier() {
  const { color, font, spacing } = usePvThemeState();
  return (
    <View style={[styles.carrier, { gap: spacing.small, marginTop: spacing.small }]}>
      <Icon name="truck" size={font.size.md} color={color.grey} />
      <PlovistaText category="bodySubText" status="grey">
        Your order travels with Northway Parcels
      </PlovistaText>
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row' },
  button: { flex: 1 },
  carrier: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
