/*
 * Writes whether the cart api is enabled, asked anew at each render; without an onPress the
 * touchable is disabled and serves as plain text.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { isCartApiEnabled } from '@plovista/shopify/data/cart/cartSettings';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';

/** Tells which of the shop's two bags this build fills. */
export const IsCartApi = ({ onPress }: BlockViewProps) => (
  <AppTouchable onPress={onPress} disabled={!onPress} style={centered}>
    <ThemeText>{`Cart api ${isCartApiEnabled() ? 'enabled' : 'disabled'}`}</ThemeText>
  </AppTouchable>
);

/**
 * "as const" keeps 'center' a literal, which the style's type asks for.
 */
const centered = { minHeight: 44, alignItems: 'center', justifyContent: 'center' } as const;
