import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { isRecord } from '@plovista/platform/isRecord';
import { CodeField } from '@plovista/shopify/views/coupon/CodeField';
import { CodeLine } from '@plovista/shopify/views/coupon/CodeLine';
import { useCodeChange } from '@plovista/shopify/views/coupon/useCodeChange';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { useState } from 'react';

// The shop's configuration brings the handlers.
declare module '@plovista/core/hooks/points' {
  interface Actions {
    APPLY_REDEEM: { params: { redeem: string } };
    REMOVE_REDEEM: { params: { coupon?: string } };
  }
}

interface CartRedeemAttributes {
  /** What the shopper has to redeem. */
  redeem_block?: { message?: string };
  /** What the bag has of it. */
  redeem_applied?: { coupon?: string; discount_display?: string };
}

type CartRedeemProps = Pick<BlockViewProps<CartRedeemAttributes>, 'attributes' | 'onAction' | 'pageDispatch'>;

/** Points that the shopper has collected, and a field for the code that takes them off the bag. */
export function CartRedeem({ attributes, onAction, pageDispatch }: CartRedeemProps) {
  const { redeem_block = { message: 'loading' }, redeem_applied: applied } = attributes;
  const { color } = usePvThemeState();
  const translate = useTranslate();
  const [isOpen, setOpen] = useState(Boolean(applied));
  const [code, setCode] = useState('');
  const [isApplied, setApplied] = useState(false);
  const [isBusy, change] = useCodeChange(onAction);
  const keep = (answer: unknown) => pageDispatch({ type: 'SET_VALUE', name: 'cartResponse', value: answer });

  const apply = () =>
    change(async () => {
      const answer = await onAction?.({ action: 'APPLY_REDEEM', params: { redeem: code.trim() } });
      if (!isRecord(answer) || !answer.redeem_applied) throw new Error('Nothing was redeemed');
      keep(answer);
      setApplied(true);
    });
  const remove = () =>
    change(async () => {
      const answer = await onAction?.({ action: 'REMOVE_REDEEM', params: { coupon: applied?.coupon } });
      if (!isRecord(answer)) throw new Error('Nothing was given back');
      keep(answer);
      setApplied(false);
      setCode('');
    });

  if (applied) {
    return (
      <CodeLine
        icon="credit-card"
        iconColor={color.success}
        iconStyle={turned}
        button="Remove"
        buttonLabel={`${translate('Remove')} ${applied.discount_display ?? ''}`}
        loading={isBusy}
        onPress={() => void remove()}
      >
        <PlovistaText category="pageSubHeading">
          {`${(applied.discount_display ?? '').toUpperCase()} ${translate('redeemed')}`}
        </PlovistaText>
      </CodeLine>
    );
  }
  if (isOpen) {
    const type = (text: string) => {
      setCode(text);
      setApplied(false);
    };
    return (
      <CodeField entry={{ code, isApplied, isBusy, type, apply: () => void (code.trim() && apply()) }} />
    );
  }
  return (
    <CodeLine
      icon="credit-card"
      iconColor={color.primary}
      iconStyle={turned}
      button="Redeem Points"
      onPress={() => setOpen(true)}
    >
      <PlovistaText numberOfLines={2}>{redeem_block.message}</PlovistaText>
    </CodeLine>
  );
}

const turned = { transform: [{ rotate: '-45deg' }] };
