import type { OnAction } from '@plovista/app/types';
import { useExtensionAsBoolean } from '@plovista/core/plugins/extensionSettings';
import { useUser as useStoredUser } from '@plovista/core/services/user';
import { useBusy } from '@plovista/core/state/useBusy';
import type { UnknownRecord } from '@plovista/core/types';

const nothing = (): void => {};

/** Who is logged in, and the ways in for screens that keep their own form. */
export function useUser({ onAction }: { onAction?: OnAction } = {}) {
  const [loginLoadingStatus, whileLoggingIn] = useBusy();
  const [registerLoadingStatus, whileRegistering] = useBusy();
  const [resetPasswordLoadingStatus, whileResetting] = useBusy();
  const run: OnAction = async (action) => onAction?.(action);

  return {
    ...useStoredUser(),
    loginLoadingStatus,
    registerLoadingStatus,
    resetPasswordLoadingStatus,
    resetLoadingStatus: resetPasswordLoadingStatus,
    isShowTermsAndService: useExtensionAsBoolean('shopify', 'show_accept_terms_in_register'),
    isShowPromotionOption: useExtensionAsBoolean('shopify', 'show_accept_marketing_in_register'),

    login: (username: string, password: string) =>
      whileLoggingIn(() => run({ action: 'LOGIN_USER', params: { username, password } })),
    register: (customFormData: UnknownRecord) =>
      whileRegistering(() => run({ action: 'REGISTER_USER', customFormData })),
    resetPassword: (email: string) =>
      whileResetting(() => run({ action: 'FORGOT_PASSWORD', params: { email } })),
    async loginViaGoogle(): Promise<void> {
      await run({ action: 'LOGIN_USER_VIA_GOOGLE' });
    },
    async loginViaFacebook(): Promise<void> {
      await run({ action: 'LOGIN_USER_VIA_FACEBOOK' });
    },
    openLoginPage: () => void run({ action: 'OPEN_LOGIN_PAGE' }),
    openRegisterPage: () => void run({ action: 'OPEN_REGISTER' }),

    /** Themes call these; the action LOGOUT logs out, and `useUserProfile` changes the account. */
    logout: nothing,
    update: nothing,
    updatePassword: nothing,
  };
}
