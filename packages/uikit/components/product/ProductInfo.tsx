import type { ListAttribute } from '@plovista/core/template/toList';
import type { KitViewProps } from '@plovista/ui/types';
import { BlockCard } from '../cards/BlockCard';
import { DropDown } from '../lists/DropDown';
import { DatePicker } from './parts/DatePicker';
import { LinkCloud, type LinkCloudEntry } from './parts/LinkCloud';
import { PinCheck } from './parts/PinCheck';

interface ProductInfoAttributes {
  blockTitle?: string;
  accessButton?: string;
  /** Shows the check of a pin code. */
  pinCheck?: unknown;
  linkCloud?: ListAttribute<LinkCloudEntry>;
  datePicker?: unknown;
  paymentOptions?: ListAttribute<{ key?: string; option: string }>;
}

/** What there is to know before a product is ordered. */
export function ProductInfo({ attributes, clientId, onAction }: KitViewProps<ProductInfoAttributes>) {
  const { blockTitle, accessButton, blockItem, linkCloud, paymentOptions } = attributes;
  return (
    <BlockCard clientId={clientId} attributes={{ title: blockTitle, accessButton }}>
      {attributes.pinCheck ? <PinCheck attributes={{ blockItem }} onAction={onAction} /> : null}
      {linkCloud && <LinkCloud attributes={{ linkCloud }} />}
      {attributes.datePicker ? <DatePicker /> : null}
      {paymentOptions && <DropDown attributes={{ data: paymentOptions }} />}
    </BlockCard>
  );
}
