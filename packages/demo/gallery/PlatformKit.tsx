import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { Button } from '@plovista/ui/base/button/Button';
import { Badge } from '@plovista/uikit/badge/Badge';
import { CheckoutButton } from '@plovista/uikit/cart/CheckoutButton';
import { ListItem } from '@plovista/uikit/list/ListItem';
import { CheckBox } from '@plovista/uikit/selection/CheckBox';
import { VariationListing } from '@plovista/uikit/selection/VariationListing';
import { Stepper } from '@plovista/uikit/stepper/Stepper';
import { useState } from 'react';
import { View } from 'react-native';

const row = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 } as const;
const Bag = ({ size }: { size: number }) => <Icon name="shopping-bag" size={size} color="#FFFFFF" />;

const sizes = ['40, regular', '42, regular', 'Made to your own measurements, in about three weeks'];

const wishes = { addToWishlistText: 'Save it', addedToWishlistText: 'Saved' };

const wait = () => new Promise((resolve) => setTimeout(resolve, 1500));

/** The controls of the platform's own kit. */
export function PlatformKit({ attributes }: BlockViewProps<{ picture?: string }>) {
  const [count, setCount] = useState(0);
  const uri = attributes.picture;
  return (
    <View style={{ padding: 16, gap: 16, backgroundColor: '#FFFFFF' }}>
      <View style={row}>
        <Button small status="dark">
          Small
        </Button>
        <Button baseSize status="success" outline>
          Outline
        </Button>
        <Button small status="danger" disabled>
          Disabled
        </Button>
        <Button small loading>
          Loading
        </Button>
        <Button link status="primary">
          A link
        </Button>
      </View>
      <Button block status="dark" accessoryLeft={Bag}>
        Add to bag
      </Button>
      <View style={row}>
        <Stepper count={count} onChange={setCount} addToCart={() => setCount(1)} />
        <Stepper count={1000} themeColor="#1B1B1B" />
        <Stepper adding />
        <Stepper count={0} buttonText="Add to the bag" />
      </View>
      <Stepper fullWidth count={count} onChange={setCount} addToCart={() => setCount(1)} />
      <View>
        <CheckBox label="Keep my measurements" value />
        <CheckBox label="Write to me when there is something new, though not more often than once a month" />
        <CheckBox label="Small" small value noMargin activeColor="#1B1B1B" />
      </View>
      <VariationListing
        variationTitle="Size"
        varaitionHelper="Of the jacket"
        variation_list={sizes.map((label) => ({ label, value: label }))}
      />
      <View style={row}>
        <Badge text="New" />
        <Badge text="In stock" status="success" iconName="check" />
      </View>
      <View style={{ marginHorizontal: -16 }}>
        <ListItem
          uri={uri}
          title="Navy piqué polo with horn buttons"
          regularPrice="₹ 2,490"
          salePrice="₹ 3,490"
          saleBadge="-28%"
          attribute={[{ label: 'Cotton' }, { label: 'Slim' }]}
          quatity={count}
          onQuantityChange={setCount}
        />
        <ListItem uri={uri} title="Linen shirt" regularPrice="₹ 1,24,990" outOfStock staticTexts={wishes} />
        <CheckoutButton onPress={wait} showSubTotalAmount totalPrice="₹ 2,490" subtotalAmount="₹ 3,490" />
      </View>
    </View>
  );
}
