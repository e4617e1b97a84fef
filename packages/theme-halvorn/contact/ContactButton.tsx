import { logError } from '@plovista/core/log/developerLog';
import { openUrl } from '@plovista/platform/links';
import { AboutUSContactButton } from '../stories/AboutUSContactButton';

interface ContactButtonProps {
  text?: string;
  onPress: () => void;
}

/** One of several ways to the retailer, which stand close together. */
export const ContactButton = ({ text = '', onPress }: ContactButtonProps) => (
  <AboutUSContactButton
    text={text}
    onPress={onPress}
    containerStyle={{ marginTop: 0, marginHorizontal: 0 }}
  />
);

/** Opens the app of the phone that calls, writes or chats. */
export const openContact = (url: string): void =>
  void openUrl(url).catch((error) => logError('An error occurred', error));
