/*
 * Wraps the views for login, sign-up, a forgotten password, the account and the start, so that
 * each can stand as a block. The picture comes from the block's attributes, and a press ends
 * either in a change of local state or in an action sent through `onAction`. What is typed, sent
 * or signed in lives in the component concerned and is not shared between the pages.
 */
import type { BlockViewProps, OnAction } from '@plovista/app/types';
import { Account } from '@plovista/uikit/components/account/Account';
import { ForgotPassword } from '@plovista/uikit/components/login/ForgotPassword';
import { Login } from '@plovista/uikit/components/login/Login';
import { SignUp } from '@plovista/uikit/components/login/SignUp';
import { InitialScreen } from '@plovista/uikit/components/start/InitialScreen';
import { useState } from 'react';

/**
 * `onAction` may be missing; the calls use `?.`, so a press that would send an action then does
 * nothing.
 */
type LoginPageProps = Pick<BlockViewProps<{ picture?: string }>, 'attributes' | 'onAction'>;

/** What is pressed leads to another of these pages. */
const opens = (onAction: OnAction | undefined, name: string) => () =>
  void onAction?.({ action: 'OPEN_INAPP_PAGE', pageId: `gallery-kit-page-${name}` });

/**
 * Keeps the last name typed for the greeting: "Ada" gives "Welcome, Ada", and no name gives "Who
 * is it?". No password is looked at.
 */
export function LoginDemo({ attributes, onAction }: LoginPageProps) {
  const [name, setName] = useState('');
  const login = () =>
    void onAction?.({ action: 'SHOW_MESSAGE', params: { title: name ? `Welcome, ${name}` : 'Who is it?' } });
  return (
    <Login
      logoUrl={attributes.picture}
      onChangeUsername={setName}
      onLogin={login}
      onCreateAccount={opens(onAction, 'SignUp')}
      onForgetPassword={opens(onAction, 'ForgotPassword')}
    />
  );
}

export const SignUpDemo = ({ attributes, onAction }: LoginPageProps) => (
  <SignUp
    logoUrl={attributes.picture}
    onRegister={opens(onAction, 'BasicDetails')}
    onLogin={opens(onAction, 'Login')}
  />
);

/**
 * `isSent` goes from false to true and not back, so the success state lasts until the component is
 * mounted anew. The email itself is not kept.
 */
export function ForgotPasswordDemo({ attributes, onAction }: LoginPageProps) {
  const [isSent, setSent] = useState(false);
  return (
    <ForgotPassword
      logoUrl={attributes.picture}
      isSuccessSubmit={isSent}
      onEmailSubmit={() => setSent(true)}
      onLogin={opens(onAction, 'Login')}
    />
  );
}

/**
 * Starts signed in. Logging in or out only flips the flag here, and no real session is involved.
 */
export function AccountDemo({ attributes, onAction }: LoginPageProps) {
  const [isSignedIn, setSignedIn] = useState(true);
  return (
    <Account
      signedIn={isSignedIn}
      userName="Ada Mehta"
      imageUrl={attributes.picture}
      logoutAction={() => setSignedIn(false)}
      loginAction={() => setSignedIn(true)}
      createAccountAction={opens(onAction, 'SignUp')}
    />
  );
}

export const InitialScreenDemo = ({ attributes, onAction }: LoginPageProps) => (
  <InitialScreen
    imageSource={{ uri: attributes.picture }}
    loginAction={opens(onAction, 'Login')}
    createAccountAction={opens(onAction, 'SignUp')}
    skipAction={() => void onAction?.({ action: 'GO_BACK' })}
  />
);
