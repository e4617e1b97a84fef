import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import type { Styles } from '@plovista/ui/base/theme/styles';
import type { ReactNode } from 'react';
import { View } from 'react-native';

interface OrderHeadProps {
  status?: string;
  /** The entry of the palette that tells how far the order is. */
  tone: keyof Styles['color'];
  /** Which order it is. */
  order: string;
  orderDate?: string;
  /** What is told of the payment. */
  payment: string[];
  /** What can be done with the order. */
  children?: ReactNode;
}

/** Heads the page of an order, in the colour of its status. */
export function OrderHead({ status, tone, order, orderDate, payment, children }: OrderHeadProps) {
  const { color, spacing } = usePvThemeState();
  return (
    <View style={{ padding: spacing.base, backgroundColor: `${color[tone]}1A` }}>
      <PlovistaText category="h1Heading" status={tone} accessibilityRole="header">
        {status}
      </PlovistaText>
      <PlovistaText>{order}</PlovistaText>
      {orderDate ? (
        <PlovistaText category="bodySubText" status="demiDark">
          {['Order placed on', orderDate]}
        </PlovistaText>
      ) : null}
      <PlovistaText status="demiDark">{payment}</PlovistaText>
      {children}
    </View>
  );
}
