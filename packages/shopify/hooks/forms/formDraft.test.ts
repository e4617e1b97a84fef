import { renderHookOnPage } from '@plovista/app/testing/onPage';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { act } from '@testing-library/react-native';
import { openShop } from '../../testing/openShop';
import { useUserProfile } from '../account/useUserProfile';
import { useUserProfileV2 } from '../account/useUserProfileV2';
import { useAddAddress } from '../address/useAddAddress';

const shop = openShop();
const props = { coreDispatch: () => {} };

function useProfile() {
  const form = useUserProfile(props);
  return { firstName: form.firstName, write: form.setNewFirstName };
}

function useProfileWithRules() {
  const { control, getValues } = useUserProfileV2(props);
  const write = (value: string) =>
    void control.register('firstName').onChange({ target: { name: 'firstName', value } });
  return { firstName: getValues('firstName'), write };
}

function useAddress(address?: { id: string; firstName: string }) {
  const { firstName, updateForm } = useAddAddress({ address });
  return { firstName, write: (value: string) => updateForm('firstName', value) };
}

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
  appStorageApi().setState({ user: null, formerCustomerId: shop.user()?.id });
  first.unmount();

  logins += 1;
  await shop.login();
  for (const expected of ['Half', start]) {
    const next = open();
    expect(next.result.current.firstName).toBe(expected);
    next.unmount();
  }
});
