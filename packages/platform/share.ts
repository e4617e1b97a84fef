import { Share } from 'react-native';

/** Opens the share sheet. */
export async function shareLink({ message, url }: { message: string; url?: string }): Promise<void> {
  await Share.share({ message, url });
}
