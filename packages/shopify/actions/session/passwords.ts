import { translate } from '@plovista/app/theme/translations';
import { logError } from '@plovista/core/log/developerLog';
import { isLoggedIn } from '@plovista/core/services/user';
import type { ActionDeps, ActionHandler, UnknownRecord } from '@plovista/core/types';
import { requestChange } from '../login/customerRequest';
import { loginCustomer } from '../login/loginCustomer';
import { showFailure, showMessage } from '../showMessage';

/** Has the shop send the letter with the link to a new password. */
export const forgotPassword: ActionHandler<'FORGOT_PASSWORD'> = async ({ params }, deps) => {
  try {
    const email = deps.pageState?.email || params?.email || '';
    const { errors, response } = await requestChange('customerRecover', { email });
    const [error] = errors;
    await showMessage(error ? error.message : 'Password reset email sent successfully', deps);
    return { status: !error, response };
  } catch (error) {
    logError('The letter for a new password could not be asked for', error);
    await showFailure(deps);
    return undefined;
  }
};

/** The answer to the try that has used it may have got lost. */
const usedLink =
  'This link has been used or has expired. If you have chosen a password with it, please log in with that one.';

/** Tells what has become of a link that serves no longer, and leads on to where its customer logs in. */
async function goToLogin(message: string, deps: ActionDeps): Promise<void> {
  await showMessage(message, deps);
  // A new password has ended the login of a customer who was still there.
  await deps.handleAction({ action: 'CHECK_LOGIN_EXPIRED' });
  if (!isLoggedIn()) await deps.handleAction({ action: 'OPEN_LOGIN_PAGE' }, deps);
}

async function resetPassword({ id, token }: UnknownRecord, deps: ActionDeps): Promise<void> {
  const { password, repeat_password: repeated } = deps.pageState ?? {};
  if (!password || !repeated) {
    await showMessage(translate('Please enter Password and Repeat Password'), deps);
    return;
  }
  if (password !== repeated) {
    await showMessage(translate('Passwords do not match'), deps);
    return;
  }
  const reset = { id: `gid://shopify/Customer/${id}`, resetToken: token, password };
  const { payload, errors } = await requestChange('customerReset', reset, 'resetPassword');
  const [error] = errors;
  if (error) {
    if (error.code === 'TOKEN_INVALID') await goToLogin(usedLink, deps);
    else await showMessage(error.message, deps);
    return;
  }
  const username = payload?.customer?.email ?? '';
  const login = await loginCustomer({ username, password: String(password), headless: true }, deps);
  if (login?.status === 'success') await showMessage('Password reset successfully', deps);
  else await goToLogin('Password reset successfully. Please log in with it.', deps);
}

/** Sets the password that was typed on the page of a reset link, and logs the customer in with it. */
export const resetPasswordUsingLink: ActionHandler<'RESET_PASSWORD_USING_LINK'> = async (
  { params = {} },
  deps,
) => {
  try {
    await resetPassword(params, deps);
  } catch (error) {
    logError('The password could not be reset', error);
    await showFailure(deps);
  }
};
