import { handleAction } from '@plovista/app/actions/handleAction';
import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { logError } from '@plovista/core/log/developerLog';
import { openUrl } from '@plovista/platform/links';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

interface VisitStoreProps {
  contact_us_number?: unknown;
  contact_us_whatsapp_url?: unknown;
}

const open = (url: string) =>
  void openUrl(url).catch((error) => logError('An address could not be opened', error));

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
          onPress={() => open(String(contact_us_whatsapp_url))}
          style={[styles.button, styles.small]}
        >
          <Chat />
        </GuardedTouchable>
        <GuardedTouchable
          aria-label={translate('Call us')}
          onPress={() => open(`tel:${contact_us_number}`)}
          style={[styles.button, styles.small]}
        >
          <Icon name="phone" size={20} color={color.primaryBlack} />
        </GuardedTouchable>
      </View>
    </View>
  );
}

const line = { fill: 'none', strokeWidth: 1.6, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

const Store = () => (
  <Svg width={20} height={20} viewBox="0 0 20 20" aria-hidden>
    <Path
      {...line}
      stroke={color.white}
      d="M3 8V17H17V8M2 7L4 3H16L18 7C18 9 14.5 9.4 14 7C13.5 9.4 10.5 9.4 10 7C9.5 9.4 6.5 9.4 6 7C5.500 9.400 2 9 2 7ZM8 17V12H12V17"
    />
  </Svg>
);

/** A receiver in a speech bubble. */
const Chat = () => (
  <Svg width={22} height={22} viewBox="0 0 22 22" aria-hidden>
    <Path {...line} stroke="#1FAF54" d="M2.500 19.500L3.700 15.200A8.600 8.600 0 1 1 6.900 18.300Z" />
    <Path
      fill="#1FAF54"
      d="M7.700 6.700C8.300 6.200 8.900 6.400 9.200 7.100L9.700 8.300C9.900 8.800 9.500 9.200 9.100 9.700C9.800 11.100 10.800 12.100 12.300 12.800C12.800 12.300 13.200 11.900 13.700 12.200L14.900 12.800C15.600 13.200 15.600 13.800 15.200 14.400C14.500 15.400 13.200 15.600 11.900 15C9.500 14 7.700 12.100 6.900 9.800C6.500 8.600 6.800 7.400 7.700 6.700Z"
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
