/** Orders by garment. */
export function activateOrders(): void {}
