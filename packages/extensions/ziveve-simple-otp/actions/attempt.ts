import { withdrawMessage } from '@plovista/app/ui/shortMessage';
import { logError } from '@plovista/core/log/developerLog';
import type { ActionDeps } from '@plovista/core/types';
import { quietly } from '@plovista/platform/quietly';
import { showFailure, showMessage } from '@plovista/shopify/actions/showMessage';
import { Keyboard, Platform } from 'react-native';
import { setOnPage } from './page';

/** For a refusal without words of its own. */
export const unsent = 'Something went wrong, Please try again';

/** An iPhone's keyboard would cover the message. */
export function tell(title: string, deps: ActionDeps): Promise<unknown> {
  if (Platform.OS === 'ios') quietly(Keyboard.dismiss);
  return showMessage(title, deps);
}

/**
 * Does one step of the login. Nothing on the page stays busy after it, however it ends. A failed request is told here,
 * since a field that runs the action tells nothing; buttons show an error's message, so this one has none.
 */
export async function attempt<Result>(step: () => Promise<Result>, deps: ActionDeps): Promise<Result> {
  withdrawMessage();
  try {
    return await step();
  } catch (error) {
    logError('A step of the login by one-time code failed', error);
    await showFailure(deps);
    throw new Error('', { cause: error });
  } finally {
    for (const flag of ['loadingButton', 'resendOTPLoading']) setOnPage(deps, flag, false);
  }
}
