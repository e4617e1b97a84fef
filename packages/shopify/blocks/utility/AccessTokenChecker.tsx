import type { BlockViewProps } from '@plovista/app/types';
import { useEffect, useEffectEvent } from 'react';

interface CheckerAttributes {
  user?: { accessToken?: string } | null;
}

/** Renews the customer's login when its page opens, or ends one that has expired. It draws nothing. */
export function AccessTokenChecker({ attributes, onAction }: BlockViewProps<CheckerAttributes>) {
  const check = useEffectEvent(() => {
    if (!attributes.user?.accessToken) return;
    void onAction?.({ action: 'CHECK_LOGIN_EXPIRED', checkCurrentStatus: true });
  });
  useEffect(() => check(), []);
  return null;
}
