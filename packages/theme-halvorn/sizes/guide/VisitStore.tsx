import { handleAction } from '@plovista/app/actions/handleAction';
import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { openLink } from '@plovista/core/services/openLink';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { WhatsAppSvg } from '../../icons/WhatsAppSvg';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

interface VisitStoreProps {
  contact_us_number?: unknown;
  contact_us_whatsapp_url?: unknown;
}

/** Where a shopper finds somebody who knows about sizes. */
export function VisitStore({ contact_us_number, contact_us_whatsapp_url }: VisitStoreProps) {
  const translate = useTranslate();
  return (
    <View style={styles.strip}>
      <HvnText style={styles.question}>Chat with us to tweak the sizing for a better fit?</HvnText>
      <View style={styles.buttons}>
        <GuardedTouchable
          onPress={() => void handleAction({ action: 'OPEN_INAPP_PAGE', pageId: 'OurStore' })}
          style={[styles.button, styles.store]}
        >
          <Store />
          <HvnText face="medium" color="white">
            VISIT STORE
          </HvnText>
        </GuardedTouchable>
        <GuardedTouchable
          aria-label={translate('WhatsApp')}
          onPress={() => openLink(String(contact_us_whatsapp_url))}
          style={[styles.button, styles.small]}
        >
          <WhatsAppSvg />
        </GuardedTouchable>
        <GuardedTouchable
          aria-label={translate('Call us')}
          onPress={() => openLink(`tel:${contact_us_number}`)}
          style={[styles.button, styles.small]}
        >
          <Icon name="phone" size={20} color={color.primaryBlack} />
        </GuardedTouchable>
      </View>
    </View>
  );
}

const Store = () => (
  <Svg width={20} height={20} viewBox="0 0 20 20" aria-hidden>
    <Path
      fill="none"
      stroke={color.white}
      strokeWidth={1.6}
      strokeLinecap="round"
      strokeLinejoin="round"
      d="M3 8V17H17V8M2 7L4 3H16L18 7C18 9 14.5 9.4 14 7C13.5 9.4 10.5 9.4 10 7C9.5 9.4 6.5 9.4 6 7C5.500 9.400 2 9 2 7ZM8 17V12H12V17"
    />
  </Svg>
);

const styles = StyleSheet.create({
  strip: { gap: spacing.base, paddingVertical: spacing.md },
  question: { textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: spacing.small },
  button: {
    height: spacing.xxl,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.small,
    borderRadius: spacing.md,
  },
  store: { flex: 1, backgroundColor: color.primaryBlack },
  small: { width: 52, borderWidth: 1, borderColor: color.border1 },
});
