import type { BlockViewProps, OnAction } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { useUser } from '@plovista/core/services/user';
import { StyleSheet, View } from 'react-native';
import { retailerEnvironment } from '../retailer/environment';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';
import { IconButton } from '../ui/IconButton';
import { RegularText } from '../ui/RegularText';
import { useCoupons } from './useCustomerCoupons';

const { color, getFontSize, spacing } = HvnStyleTokens;

/** Chats show what stands between asterisks in bold. */
const invitation = (code: string, from: string): string => `
At *Halvorn Company*, we let you design your own shirt, just as you like.

To get you started, here's INR 3,000, when you use CODE *${code}*. The gift of custom-made, from *${from}* to you.

Once you go custom-made, you'll never buy off-the-rack.

Visit: ${retailerEnvironment().webOrigin}
    `;

/** Gift cards that a customer can pass on, each by its code. */
export function MembershipPopup({ onAction }: Pick<BlockViewProps, 'onAction'>) {
  const codes = useCoupons()?.codes ?? [];
  return (
    <View style={styles.card}>
      <RegularText role="heading" size="lg" style={styles.centred}>
        Gift cards
      </RegularText>
      <HvnText color="#707070" style={[styles.centred, { fontSize: getFontSize(14) }]}>
        Share gift card with 2 of your friends and family.
      </HvnText>
      {codes.map((code) => (
        <GiftCode key={code} code={code} onAction={onAction} />
      ))}
    </View>
  );
}

function GiftCode({ code, onAction }: { code: string; onAction?: OnAction }) {
  const { user } = useUser();
  const copy = () => void onAction?.({ action: 'COPY_TO_CLIPBOARD', text: code });
  const share = () => {
    const message = invitation(code, String(user?.displayName ?? ''));
    void onAction?.({ action: 'SHARE_ITEM', params: { message, url: '' } });
  };
  return (
    <View style={styles.line}>
      <View style={styles.code}>
        <HvnText face="medium" size="md" numberOfLines={1} selectable>
          {code}
        </HvnText>
      </View>
      <IconButton label={`Copy ${code}`} onPress={copy}>
        <Icon name="copy" size={20} color={color.primaryBlack} />
      </IconButton>
      <IconButton label={`Share ${code}`} onPress={share}>
        <Icon name="share-2" size={20} color={color.primaryBlack} />
      </IconButton>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: spacing.small,
    padding: spacing.md,
    borderTopStartRadius: 16,
    borderTopEndRadius: 16,
    backgroundColor: '#FBFBFB',
  },
  centred: { textAlign: 'center' },
  line: { flexDirection: 'row', alignItems: 'center', marginTop: spacing.nano },
  code: {
    flex: 1,
    minHeight: 44,
    justifyContent: 'center',
    marginEnd: spacing.nano,
    paddingHorizontal: spacing.base,
    borderRadius: 8,
    backgroundColor: '#F2F2F2',
  },
});
