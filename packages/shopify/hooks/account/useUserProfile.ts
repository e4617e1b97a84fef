import type { OnAction } from '@plovista/app/types';
import { getUser } from '@plovista/core/services/user';
import { useBusy } from '@plovista/core/state/useBusy';
import type { CoreDispatch } from '@plovista/core/types';
import { useState } from 'react';
import { type FormDraft, findDraft, useFormDraft } from '../forms/formDraft';
import { changePassword, type Profile, updateProfile } from './changeCustomer';

export interface ProfileProps {
  onAction?: OnAction;
  coreDispatch: CoreDispatch;
}

/** The stored profile, with an empty text for what is missing. */
export function readProfile(): Profile {
  const { firstName, lastName, email, phone } = getUser() ?? {};
  return { firstName: firstName ?? '', lastName: lastName ?? '', email: email ?? '', phone: phone ?? '' };
}

const draft: FormDraft<Profile> = {};

/** The profile and the password of the customer, for views with a setter for each field. */
export function useUserProfile({ onAction, coreDispatch }: ProfileProps) {
  // The stored user is read at each draw; nothing here subscribes to it.
  'use no memo';
  const [isLoading, whileBusy] = useBusy();
  const [profile, setProfile] = useState(() => findDraft(draft) ?? readProfile());
  useFormDraft(draft, () => profile);
  const [password, setNewPassword] = useState('');
  const [repeated, setConfirmPassword] = useState('');
  const deps = { onAction, coreDispatch, whileBusy };
  const setter = (name: keyof Profile) => (text: string) =>
    setProfile((current) => ({ ...current, [name]: text }));
  return {
    user: getUser(),
    ...profile,
    isLoading,
    setNewFirstName: setter('firstName'),
    setNewLastName: setter('lastName'),
    setNewEmail: setter('email'),
    setNewPhone: setter('phone'),
    setNewPassword,
    setConfirmPassword,
    updateProfile: () => updateProfile(profile, deps),
    changePassword: () => changePassword(password, repeated, deps),
  };
}
