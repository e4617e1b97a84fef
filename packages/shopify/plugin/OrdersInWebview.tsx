import type { BlockViewProps, OnAction } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { getUser } from '@plovista/core/services/user';
import { useState } from 'react';
import type { ViewStyle } from 'react-native';
import { redirectLogin } from './redirectLogin';

interface OrdersAttributes {
  title?: string;
  containerStyle?: ViewStyle;
}

/** A menu entry that leads to the customer's orders on the shop's web site. */
export function OrdersInWebview({
  attributes: { title = 'Orders', containerStyle },
  clientId,
  onAction,
  BlockItemRender,
}: BlockViewProps<OrdersAttributes>) {
  const [loading, setLoading] = useState(false);

  /** The entry's own action lacks the address, which is made for each visit. */
  const openSignedIn: OnAction = async (action) => {
    setLoading(true);
    try {
      const url = (await redirectLogin(String(getUser()?.accessToken ?? '')))?.url;
      if (url) await onAction?.({ ...action, params: { ...action.params, url } });
    } catch (error) {
      logError('The orders on the web site did not open', error);
    }
    setLoading(false);
  };

  const plovistaAction = { action: 'OPEN_IN_WEB_VIEW', params: { title } };
  return (
    <BlockItemRender
      block={{
        name: 'plovista/actionbar',
        clientId,
        attributes: {
          title,
          containerStyle,
          loading,
          plovistaAction,
          // The title has been evaluated with this block's own attributes.
          ___excludeParsing: ['title', 'plovistaAction'],
        },
      }}
      onAction={openSignedIn}
    />
  );
}
