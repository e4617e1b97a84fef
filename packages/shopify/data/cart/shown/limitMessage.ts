/** What a limit has to say of the cart, or of one of its lines. */
export interface CartLimitMessage {
  messageId: string;
  errorMessage: string;
  lineItemId?: string;
}
