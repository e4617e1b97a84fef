import { Path, Svg } from 'react-native-svg';
import { ink, truckWithTick } from './lineIcons';

interface DeliveryTruckProps {
  width?: number;
  height?: number;
  color?: string;
}

/** The truck of `ShippingTruckSvg` in any colour, with room beside and below it. */
export const DeliveryTruckSvg = ({ width = 24, height = 24, color = ink }: DeliveryTruckProps) => (
  <Svg width={width} height={height} viewBox="0 0 24 18" fill="none">
    <Path d={truckWithTick} fill={color} />
  </Svg>
);
