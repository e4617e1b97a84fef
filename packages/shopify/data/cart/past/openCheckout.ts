/** The cart whose checkout the shopper has before him. */
let openId: string | undefined;

export function noteCheckoutOpen(cartId: string): void {
  openId = cartId;
}

/** Call it as the bag's page loads the bag: it does so whenever the shopper is back at it. */
export function noteCheckoutLeft(): void {
  openId = undefined;
}

/** Whether a cart may be sold at any moment. Until its checkout is left, nobody makes another one of it. */
export const isCheckoutOpen = (cartId: string | undefined): boolean =>
  openId !== undefined && openId === cartId;
