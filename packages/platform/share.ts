import { Platform, Share } from 'react-native';
import { textBeside } from './sharedText';

/** Opens the share sheet. The message holds the link, which is all that Android takes. */
export async function shareLink({ message, url }: { message: string; url?: string }): Promise<void> {
  const hasOwnLink = Platform.OS === 'ios' && url;
  await Share.share(hasOwnLink ? { message: textBeside(message, url), url } : { message });
}
