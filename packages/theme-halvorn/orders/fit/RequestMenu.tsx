import type { OnAction } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { serviceUrl } from '@plovista/platform/endpoints';
import { shop } from '@plovista/platform/shop';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import { TitleBar } from '../../ui/TitleBar';

const { color, spacing } = HvnStyleTokens;

const requests = {
  'Request Alteration': 'Hi, I want to alter my garment please get in touch! ',
  'Get Assistance': 'Hi, I have a query regarding my order, please get in touch! ',
};

/** Opens a chat with the retailer in which the first message is written already. */
function chatUrl(message: string): string {
  const phone = shop.contact.phone.replaceAll(' ', '');
  return `${serviceUrl('chat')}?phone=${encodeURIComponent(phone)}&text=${encodeURIComponent(message)}`;
}

interface RequestMenuProps {
  isVisible: boolean;
  onClose: () => void;
  onAction?: OnAction;
}

/** What a shopper may ask the retailer about an order. */
export const RequestMenu = ({ isVisible, onClose, onAction }: RequestMenuProps) => (
  <AppModal
    isVisible={isVisible}
    onClose={onClose}
    placement="bottom"
    cornerRadius={20}
    label="Raise a Request"
  >
    <View style={styles.menu}>
      <TitleBar title="Raise a Request" onClose={onClose} style={styles.title} />
      {Object.entries(requests).map(([title, message]) => (
        <GuardedTouchable
          key={title}
          onPress={() => {
            onClose();
            void onAction?.({ action: 'OPEN_URL', params: { url: chatUrl(message) } });
          }}
          style={styles.entry}
        >
          <HvnText size="md">{title}</HvnText>
          <Icon name="chevron-right" size={20} color={color.primaryBlack} />
        </GuardedTouchable>
      ))}
    </View>
  </AppModal>
);

const styles = StyleSheet.create({
  menu: { paddingHorizontal: spacing.md, paddingVertical: spacing.small },
  title: { minHeight: 56 },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 56,
    borderTopWidth: 1,
    borderTopColor: color.brightGray,
  },
});
