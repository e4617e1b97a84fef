import { blocks } from '@plovista/core/registries/blocks';
import { PaymentWebView } from './paymentWebView/PaymentWebView';

export function registerPaymentBlocks(): void {
  blocks.registerBlockType({ name: 'plovista/shopify-payment-webview', View: PaymentWebView });
}
