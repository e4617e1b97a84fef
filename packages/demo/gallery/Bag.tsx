import type { BlockViewProps, OnAction } from '@plovista/app/types';
import { createPageStateStore, PageStateProvider } from '@plovista/core/state/pageState';
import { CartCard } from '@plovista/shopify/views/cart/CartCard';
import { CartCouponBar } from '@plovista/shopify/views/cart/CartCouponBar';
import { FreeGiftCard } from '@plovista/shopify/views/cart/CartFreeGiftNotice';
import { CheckoutButton } from '@plovista/shopify/views/cart/CheckoutButton';
import { HeaderNotice } from '@plovista/shopify/views/cart/HeaderNotice';
import { OrderNotes } from '@plovista/shopify/views/cart/OrderNotes';
import { SummaryTable } from '@plovista/shopify/views/cart/SummaryTable';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { sampleBag, sampleGift } from './sampleBag';

/** Takes its time and changes nothing, so that one sees what waits. */
const wait: OnAction = () => new Promise((resolve) => setTimeout(resolve, 1500));

/** The views in it find this bag in the page's place. */
function BagPage({ bag, children }: { bag: object; children: ReactNode }) {
  const createStore = () => {
    const store = createPageStateStore({ pageId: 'sample-bag' })();
    store.getState().setBlockData(bag);
    return store;
  };
  return <PageStateProvider createStore={createStore}>{children}</PageStateProvider>;
}

/** What pages of the bag are made of. */
export function Bag(block: BlockViewProps<{ picture?: string }>) {
  const { picture = '' } = block.attributes;
  const bag = sampleBag(picture);
  const gift = { ...sampleGift.product, images: { edges: [{ node: { url: picture } }] } };
  const amounts = { showSubTotalAmount: true, totalPrice: '₹ 251470', subtotalAmount: '₹ 301470' };
  return (
    <View style={{ gap: 16 }}>
      <BagPage bag={bag}>
        <HeaderNotice attributes={{ text: 'You saved ₹ 50000 on this order.', totalSaved: '₹ 50000' }} />
        <View>
          {bag.lines.nodes.map((line) => (
            <CartCard
              {...block}
              key={line.id}
              clientId={line.id}
              attributes={{}}
              blockData={line}
              onAction={wait}
            />
          ))}
        </View>
        <FreeGiftCard message={sampleGift.message} product={gift} />
        <CartCouponBar attributes={{ themeColor: '#27445D' }} onAction={wait} />
        <OrderNotes attributes={{ orderNote: bag.note }} onAction={wait} />
        <SummaryTable />
        <CheckoutButton attributes={{ viewCartText: 'Checkout', ...amounts }} onAction={wait} />
        <CheckoutButton attributes={{ type: 'type-2', ...amounts }} onAction={wait} />
      </BagPage>
      <BagPage bag={{ ...bag, discountCodes: [{ code: 'LINEN10', applicable: true }] }}>
        <CartCouponBar attributes={{ themeColor: '#27445D' }} onAction={wait} />
      </BagPage>
    </View>
  );
}
