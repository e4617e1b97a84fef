/*
 * Checks that unsaved form text survives the end of a login and comes back once for the same
 * customer, and that a saved form leaves no draft. Small wrapper hooks give the different forms
 * one shape, so each table runs the same steps over all its forms. The steps depend on order: the
 * login ends before the form unmounts, because the draft is decided at unmount.
 */
import { renderHookOnPage } from '@plovista/app/testing/onPage';
import type { OnAction } from '@plovista/app/types';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { act } from '@testing-library/react-native';
import { useWatch } from 'react-hook-form';
import { openShop } from '../../testing/openShop';
import { useUserProfile } from '../account/useUserProfile';
import { useUserProfileV2 } from '../account/useUserProfileV2';
import { useAddAddress } from '../address/useAddAddress';
import { useAddressForm } from '../address/useAddressForm';

const shop = openShop();
const props = { coreDispatch: () => {} };

function useProfile() {
  const form = useUserProfile(props);
  return { firstName: form.firstName, write: form.setNewFirstName };
}

function useProfileWithRules() {
  const { control, getValues } = useUserProfileV2(props);
  // Calls the registered change handler as an input would, since this form has no setter of its
  // own in use here.
  const write = (value: string) =>
    void control.register('firstName').onChange({ target: { name: 'firstName', value } });
  return { firstName: getValues('firstName'), write };
}

function useAddress(address?: { id: string; firstName: string }) {
  const { firstName, updateForm } = useAddAddress({ address });
  return { firstName, write: (value: string) => updateForm('firstName', value) };
}

/**
 * Drafts are matched by exact id, so the saved address is found again only if its changing end is
 * left out of the id that the draft is kept under.
 */
let logins = 0;
/** A login gives the ids of the book another end. */
const useSavedAddress = () =>
  useAddress({ id: `gid://shopify/MailingAddress/7?login=${logins}`, firstName: 'Mira' });

it.each([
  ['profile', useProfile],
  ['profile with rules', useProfileWithRules],
  ['new address', () => useAddress()],
  ['saved address', useSavedAddress],
])('the %s goes on, once, where the end of a login has interrupted its customer', async (_name, useForm) => {
  const open = () => renderHookOnPage(useForm);
  await shop.login();
  const first = open();
  const start = first.result.current.firstName;
  await act(async () => first.result.current.write('Half'));
  // Must come before the unmount: the form's cleanup keeps a draft only if nobody is logged in and
  // the former customer is the one it was opened for.
  appStorageApi().setState({ user: null, formerCustomerId: shop.user()?.id });
  first.unmount();

  logins += 1;
  await shop.login();
  // The first opening starts with the draft and uses it up. It closes while the customer is logged
  // in, so it leaves no new one, and the second opening shows the original value.
  for (const expected of ['Half', start]) {
    const next = open();
    expect(next.result.current.firstName).toBe(expected);
    next.unmount();
  }
});

const address = {
  email: 'mira@halvorn.example',
  company: '',
  address2: '',
  country: 'IN',
  province: 'MH',
  firstName: 'Mira',
  lastName: 'Rao',
  address1: '3 Tailor Street',
  city: 'Pune',
  zip: '411001',
  phone: '+919000000001',
};
const onAction: OnAction = async () => undefined;

it.each([
  [
    'older',
    () => {
      const { formData, updateFormData, addNewAddress } = useAddAddress({ onAction });
      const save = () => {
        updateFormData(address);
        return addNewAddress(address);
      };
      return { city: formData.city, save };
    },
  ],
  [
    'checked',
    () => {
      const { control, submitAddress } = useAddressForm();
      const save = async () => {
        // The cast merely satisfies the type of `register`; the loop fills each field of the
        // address in turn.
        for (const [name, value] of Object.entries(address))
          await control.register(name as 'city').onChange({ target: { name, value } });
        await submitAddress();
      };
      return { city: useWatch({ control, name: 'city' }), save };
    },
  ],
])(
  'the %s form for a new address begins anew after one that the phone alone has kept',
  async (_, useForm) => {
    await shop.login();
    const first = renderHookOnPage(useForm);
    const start = first.result.current.city;
    // The login ends before saving, so the unmount below meets the conditions for keeping a draft,
    // and the save alone prevents it. Otherwise the next form would begin with Pune.
    appStorageApi().setState({ user: null, formerCustomerId: shop.user()?.id });
    await act(async () => first.result.current.save());
    first.unmount();
    await shop.login();
    expect(renderHookOnPage(useForm).result.current.city).toBe(start);
  },
);
