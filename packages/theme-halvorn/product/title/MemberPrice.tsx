/*
 * Shows the reduced price for members as a small pressable line and sends an action that opens the
 * membership's page. The amount comes from memberPriceOf unless the caller brings a text of its
 * own.
 */
import type { OnAction } from '@plovista/app/types';
import { StyleSheet } from 'react-native';
import { R8ArrowSvg } from '../../icons';
import { AlongText } from '../../icons/AlongText';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import { memberPriceOf } from '../memberPriceOf';

interface MemberPriceProps {
  price: number;
  /** Says it another way than "Member Price ₹809.1". */
  text?: string;
  onAction?: OnAction;
}

/** What members pay, which leads to the membership. */
export function MemberPrice({ price, text, onAction }: MemberPriceProps) {
  // NaN is how callers pass on a price that could not be read as rupees, such as "$ 899"; the line
  // is then left out instead of showing "₹NaN".
  if (Number.isNaN(price)) return null;
  // The action's promise is not waited for, and without onAction a press does nothing.
  const open = () =>
    void onAction?.({
      action: 'OPEN_INAPP_PAGE',
      pageId: 'membershipProductDetail',
      params: { fromPDP: true },
    });
  return (
    <GuardedTouchable onPress={open} style={styles.line} hitSlop={{ top: 12, bottom: 12 }}>
      <HvnText size="small" color="textOrange">
        {text ?? `Member Price ₹${memberPriceOf(price)}`}
      </HvnText>
      <AlongText>
        <R8ArrowSvg width={5} height={8} />
      </AlongText>
    </GuardedTouchable>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: HvnStyleTokens.spacing.mini,
  },
});
