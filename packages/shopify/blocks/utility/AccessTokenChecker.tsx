import type { BlockViewProps } from '@plovista/app/types';
import { isLoggedIn } from '@plovista/core/services/user';
import type { AppStorage } from '@plovista/core/state/appStorage';
import { useEffect, useEffectEvent } from 'react';

interface CheckerAttributes {
  user?: AppStorage['user'];
}

/** Renews the customer's login when its page opens, or ends one that has expired. It draws nothing. */
export function AccessTokenChecker({ attributes, onAction }: BlockViewProps<CheckerAttributes>) {
  const check = useEffectEvent(() => {
    if (!isLoggedIn(attributes)) return;
    void onAction?.({ action: 'CHECK_LOGIN_EXPIRED', checkCurrentStatus: true });
  });
  useEffect(() => check(), []);
  return null;
}
