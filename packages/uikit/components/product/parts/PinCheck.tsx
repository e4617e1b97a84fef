import { PinCheck as ThemePinCheck } from '@plovista/core-theme/delivery/PinCheck';
import type { ComponentProps } from 'react';
import { BlockCard } from '../../cards/BlockCard';

/** Whether a product can be delivered to the shopper's pin code. */
export const PinCheck = (props: ComponentProps<typeof ThemePinCheck>) => (
  <ThemePinCheck {...props} Card={BlockCard} />
);
