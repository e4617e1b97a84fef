import { Linking } from 'react-native';
import { openUrl } from './links';

const opened = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(false);

test.each([
  'javascript:alert(1)',
  ' JavaScript:alert(1)',
  'data:text/html,x',
  'file:///etc/passwd',
  'content://a/b',
])('%s is refused', async (url) => {
  await expect(openUrl(url)).rejects.toThrow('not opened');
  expect(opened).not.toHaveBeenCalled();
});

test('payment apps and pages open, whatever the system says beforehand', async () => {
  await openUrl('upi://pay?pa=x');
  await openUrl('https://shop.example');
  expect(opened).toHaveBeenCalledTimes(2);
});
