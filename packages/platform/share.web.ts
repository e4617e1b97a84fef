import { copyText } from './clipboard';
import { textBeside } from './sharedText';

/** A browser without a share sheet copies the text instead. */
export async function shareLink({ message, url }: { message: string; url?: string }): Promise<void> {
  if (navigator.share)
    await navigator.share(url ? { text: textBeside(message, url), url } : { text: message });
  else await copyText(message);
}
