import { translate } from '@plovista/app/theme/translations';
import { showAlert } from '@plovista/platform/alert';

/** Asks before an address goes: whoever wants to change it finds that button right beside. */
export const askToDelete = (address: string, remove: () => void): void =>
  showAlert(
    translate('Delete this address?'),
    address,
    [
      { text: translate('Delete'), style: 'destructive', onPress: remove },
      { text: translate('Cancel'), style: 'cancel' },
    ],
    { cancelable: true },
  );
