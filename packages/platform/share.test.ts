/*
 * Checks what reaches the share sheet: an iPhone gets text and link apart, Android the whole
 * message.
 */
import { Platform, Share } from 'react-native';
import { shareLink } from './share';

const url = 'https://halvorn.example/products/shirt';
const message = `White shirt  ${url}`;

test.each([
  ['ios', { message, url }, { message: 'White shirt', url }],
  ['ios', { message: url, url }, { url }],
  ['ios', { message: 'CODE', url: '' }, { message: 'CODE' }],
  ['android', { message, url }, { message }],
] as const)('%s sends a link once: %j', async (os, shared, sent) => {
  jest.replaceProperty(Platform, 'OS', os);
  const share = jest.spyOn(Share, 'share').mockResolvedValue({ action: Share.sharedAction });
  await shareLink(shared);
  // This matcher takes an undefined member for a missing one, so a message that was only the link
  // matches { url }.
  expect(share).toHaveBeenLastCalledWith(sent);
});
