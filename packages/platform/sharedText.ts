/** A share sheet that takes a link beside the text would send the one in the text a second time. */
export const textBeside = (message: string, url: string): string | undefined =>
  message.replace(url, '').trim() || undefined;
