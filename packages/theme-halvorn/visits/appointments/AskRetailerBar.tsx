/*
 * Offers two buttons, a chat and a phone call, whose targets come from the settings. Both send an
 * OPEN_URL action through onAction and leave the opening to its handler. Without onAction, a press
 * does nothing.
 */
import type { OnAction } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { WhatsAppSvg } from '../../icons/WhatsAppSvg';
import { settings, textOf } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

/** The ways to a person who knows about visits. */
export function AskRetailerBar({ onAction }: { onAction?: OnAction }) {
  // Keeps the buttons clear of the system's area at the lower edge. An inset of 0 falls to
  // spacing.md through the ||, so a margin stays there; an inset of 34 is used as it is, and the
  // two are not added up.
  const { bottom } = useSafeAreaInsets();
  // A call goes the same way as a link: the number "+91 1" is sent as "tel:+91 1". The void drops
  // what onAction returns, so a press waits for nothing.
  const open = (url: string) => void onAction?.({ action: 'OPEN_URL', params: { url } });
  return (
    <View style={[styles.bar, { paddingBottom: bottom || spacing.md }]}>
      <GuardedTouchable
        onPress={() => open(textOf('appointment_whatsapp_url'))}
        style={[styles.button, styles.chat]}
      >
        <WhatsAppSvg />
        <HvnText face="medium">CHAT WITH US</HvnText>
      </GuardedTouchable>
      <GuardedTouchable
        onPress={() => open(`tel:${settings.appointment_contact_number ?? ''}`)}
        style={[styles.button, styles.call]}
      >
        <Icon name="phone" size={18} color={color.white} />
        <HvnText face="medium" color="white">
          CALL US NOW
        </HvnText>
      </GuardedTouchable>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: spacing.small,
    paddingTop: spacing.base,
    paddingHorizontal: spacing.md,
    borderTopWidth: 1,
    borderTopColor: color.brightGray,
    backgroundColor: color.white,
  },
  button: {
    flex: 1,
    height: spacing.xxl,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.small,
    borderRadius: spacing.md,
  },
  chat: { backgroundColor: color.lightOrange },
  call: { backgroundColor: color.primaryBlack },
});
