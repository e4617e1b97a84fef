import { handleAction } from '@plovista/app/actions/handleAction';
import { Alert } from 'react-native';
import { appActions } from './appActions';

test('a button of an alert that a push message brings closes it, whatever stands in it', async () => {
  const show = jest.spyOn(Alert, 'alert').mockImplementation();
  const buttons = [null, 'x', { text: 'Win', onPress: 'LOGIN_USER', style: 7 }, { text: { a: 1 } }];
  const params = { title: 'Hello', buttons, options: { cancelable: 'yes', onDismiss: {} } };
  const alert = { action: 'SHOW_ALERT', params: JSON.parse(JSON.stringify(params)) };
  await appActions.SHOW_ALERT?.(alert, { handleAction });
  expect(show).toHaveBeenCalledWith(
    'Hello',
    undefined,
    [{ text: 'Win', style: 'default' }, { style: 'default' }],
    { cancelable: true },
  );
});
