import { Icon } from '@plovista/app/ui/Icon';
import { Button } from '@plovista/ui/buttons/Button';
import { StepperButton } from '@plovista/ui/buttons/StepperButton';
import { Badge } from '@plovista/ui/rows/Badge';
import { useState } from 'react';
import { View } from 'react-native';

const row = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 } as const;

/** Buttons, steppers and badges. */
export function Buttons() {
  const [quantity, setQuantity] = useState(1);
  const change = {
    increaseQuantity: (by: number) => setQuantity(quantity + by),
    decreaseQuantity: (by: number) => setQuantity(quantity - by),
  };
  return (
    <View style={{ padding: 16, gap: 16, backgroundColor: '#FFFFFF' }}>
      <View style={row}>
        <Button title="Small" size="sm" />
        <Button title="Usual" />
        <Button title="Large" size="lg" />
      </View>
      <View style={row}>
        <Button title="Outline" isOutline color="#1B1B1B" />
        <Button title="Disabled" disabled />
        <Button title="Loading" isLoading />
        <Button
          title="With an icon"
          color="#27445D"
          leftIcon={<Icon name="heart" size={16} color="#FFF" />}
        />
      </View>
      <Button
        title="Find the nearest of our thirty-one stores and have this jacket laid out for you there"
        size="lg"
      />
      <View style={row}>
        <StepperButton quantity={quantity} {...change} />
        <StepperButton quantity={quantity} size="lg" {...change} />
        <StepperButton quantity={quantity} isLoading {...change} />
        <StepperButton quantity={0} groceryMode onAddToCart={() => setQuantity(1)} />
      </View>
      <View style={row}>
        <Badge text="New" />
        <Badge text="Sale\n-20%" color="#CB4141" />
        <Badge text="In stock" color="#2FA478" iconName="check" />
      </View>
    </View>
  );
}
