import { logError } from '@plovista/core/log/developerLog';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

type NumberOrText = number | string;

export interface CartBarAttributes {
  viewCartText?: string;
  show?: unknown;
  /** Shows `subtotalAmount` struck out where it differs from `totalPrice`. */
  showSubTotalAmount?: unknown;
  totalPrice?: NumberOrText;
  subtotalAmount?: NumberOrText;
  __plovistaCustomStyles?: {
    container?: StyleProp<ViewStyle>;
    itemCountText?: StyleProp<TextStyle>;
    ctaText?: StyleProp<TextStyle>;
    ctaText_icon?: StyleProp<TextStyle>;
    button?: StyleProp<ViewStyle>;
  };
}

export interface CartBarProps extends CartBarAttributes {
  clientId: string;
  onPress: () => Promise<unknown>;
}

/** Runs the bar's action, which tells the shopper itself when it fails. */
export function useCartBarPress(onPress: CartBarProps['onPress']): [isBusy: boolean, press: () => void] {
  const [isBusy, runAlone] = useSingleRun();
  const press = () =>
    void runAlone(onPress).catch((error) => logError('The way on from the bag has failed', error));
  return [isBusy, press];
}
