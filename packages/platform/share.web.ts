import { copyText } from './clipboard';

/** A browser without a share sheet copies the text instead. */
export async function shareLink({ message, url }: { message: string; url?: string }): Promise<void> {
  if (navigator.share) await navigator.share({ text: message, url });
  else await copyText(message);
}
