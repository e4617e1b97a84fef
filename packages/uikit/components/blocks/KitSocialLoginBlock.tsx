import type { BlockViewProps } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { SocialLogin, type SocialLoginProps } from '../login/SocialLogin';

type SocialLoginAttributes = Pick<
  SocialLoginProps,
  'google' | 'apple' | 'facebook' | '__plovistaCustomStyles'
>;

/** The login by other services, as a block. Each login says itself what went wrong. */
export function KitSocialLoginBlock({
  attributes: { google, apple, facebook, __plovistaCustomStyles },
  onAction,
}: Pick<BlockViewProps<SocialLoginAttributes>, 'attributes' | 'onAction'>) {
  const [isRunning, runAlone] = useSingleRun();
  const login = (action: string) => () =>
    void runAlone(async () => onAction?.({ action })).catch((error) => logError('A login has failed', error));
  return (
    <SocialLogin
      google={google}
      apple={apple}
      facebook={facebook}
      googleOnPress={login('LOGIN_USER_VIA_GOOGLE')}
      appleOnPress={login('LOGIN_USER_VIA_APPLE')}
      facebookOnPress={login('LOGIN_USER_VIA_FACEBOOK')}
      loading={isRunning}
      __plovistaCustomStyles={__plovistaCustomStyles}
    />
  );
}
